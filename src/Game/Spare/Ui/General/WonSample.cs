namespace Tidemark.Game;

internal sealed class WonSample : IScreenSample
{
    public void Open() => ResultScreen.Show(new ResultScreen.Input { Reward = 120 });
}
