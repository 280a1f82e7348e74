namespace Tidemark.Game;

internal sealed class FindsSample : IScreenSample
{
    public void Open()
    {
        foreach (var find in (ReadOnlySpan<ResourceType>)[ResourceType.FossilHeart1, ResourceType.PortalStoneRed, ResourceType.PortalStoneGreen, ResourceType.PortalStoneBlue])
            GameSaveData.Current.AddResource(ResourceStorage.PlayerStorageName, find, 1, "");
        InventoryScreen.Show();
        var world = World.Current;
        world.Run(1);
        world.Ui.Click(UIScreenLayout.FindScreen<InventoryScreen>()!.GetComponentsInChildren<InventoryTab>().Last().GetComponent<LoomButton>()!);
    }
}
