namespace Tidemark.Game;

internal sealed class VipStoreSample : IScreenSample
{
    public void Open() => VipStoreScreen.Show(new VipStoreScreen.Parameters(""));
}
