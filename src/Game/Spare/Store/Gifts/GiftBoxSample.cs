namespace Tidemark.Game;

internal sealed class GiftBoxSample : IScreenSample
{
    // Seconds until the gift box is open.
    public float OpeningTime => 7.5f;

    public void Open() =>
        ResultScreen.Show(new ResultScreen.Input { ShowGiftProgress = true, GiftViewType = GiftViewType.GiftBox, GiftType = GiftType.TempGift2, GiftProgress = 0.2f, GiftProgressDiff = 0.8f });
}
