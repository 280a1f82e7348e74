namespace Tidemark.Game;

internal sealed class GiftBoxSample : IScreenSample
{
    private const float OpenedTime = 6;

    // Until the full box has been opened.
    public void Open()
    {
        ResultScreen.Show(new ResultScreen.Input { ShowGiftProgress = true, GiftViewType = GiftViewType.GiftBox, GiftType = GiftType.TempGift2, GiftProgress = 0.2f, GiftProgressDiff = 0.8f });
        World.Current.Run(OpenedTime);
    }
}
