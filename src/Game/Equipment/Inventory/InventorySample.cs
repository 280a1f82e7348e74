namespace Tidemark.Game;

internal sealed class InventorySample : IScreenSample
{
    public void Open() => InventoryScreen.Show();
}
