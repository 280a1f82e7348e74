namespace Tidemark.Game;

internal sealed class ContainerSample : IScreenSample
{
    public void Open() => ContainerScreen.Show();
}
