namespace Tidemark.Game;

internal sealed class ResultSample : IScreenSample
{
    public void Open() => ResultScreen.Show(new ResultScreen.Input { Reward = 120, ShowGiftProgress = true, GiftProgress = 0.4f, GiftProgressDiff = 0.3f });
}
