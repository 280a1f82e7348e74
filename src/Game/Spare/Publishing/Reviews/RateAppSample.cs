namespace Tidemark.Game;

internal sealed class RateAppSample : IScreenSample
{
    public void Open() => PlainRateAppScreen.Show();
}
