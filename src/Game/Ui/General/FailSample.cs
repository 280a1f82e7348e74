namespace Tidemark.Game;

internal sealed class FailSample : IScreenSample
{
    public void Open() => FailScreen.Show(new FailScreen.Input(ShowSkipButton: true));
}
