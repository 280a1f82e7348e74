namespace Tidemark.Game;

internal sealed class GemsMineUpgradeSample : IScreenSample
{
    public void Open()
    {
        var save = GameSaveData.Current;
        save.LibraryTutorialWasShown = true;                            // otherwise the library's hint would cover the screen
        save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.Scroll, 4, "");
        save.SpecialMineProduction.IncreaseLevelIndex(ResourceType.Crystal);
        for (var i = 0; i < 3; i++)
            save.SpecialMineCapacity.IncreaseLevelIndex(ResourceType.Crystal);
        GemsMineUpgradeScreen.Show();
    }
}
