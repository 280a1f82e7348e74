namespace Tidemark.Game;

internal sealed class BackpackSample : IScreenSample
{
    public void Open() => BackpackScreen.Show(new BackpackScreen.Input(BackpackType.Panda, Places: 50));
}
