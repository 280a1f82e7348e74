namespace Tidemark.Game;

internal sealed class ExitGameSample : IScreenSample
{
    public void Open() => ExitGameScreen.Show(new ExitGameScreen.Input());
}
