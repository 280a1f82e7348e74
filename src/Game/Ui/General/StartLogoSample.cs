namespace Tidemark.Game;

internal sealed class StartLogoSample : IScreenSample
{
    public void Open() => StartLogoScreen.Show();
}
