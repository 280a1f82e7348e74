namespace Tidemark.Game;

internal sealed class MonumentBlueprintSample : IScreenSample
{
    public void Open()
    {
        GameSaveData.Current.MuseumTutorialWasShown = true;             // or the hint of the first visit would cover the screen
        foreach (var fossil in (ReadOnlySpan<ResourceType>)[ResourceType.FossilHeart1, ResourceType.FossilHeart2, ResourceType.FossilHeart3])
            GameSaveData.Current.AddResource(ResourceStorage.PlayerStorageName, fossil, 1, "");
        MonumentBlueprintScreen.Show(new MonumentBlueprintScreen.Parameters(World.Current.FindAll<MonumentLink>()));
    }
}
