namespace Tidemark.Game;

internal sealed class StartSample : IScreenSample
{
    public void Open() => StartScreen.Show(new StartScreen.Input(Level: 7));
}
