namespace Tidemark.Game;

/// <summary>Shows no adverts. Instead of a video the player sees a short play.</summary>
public sealed class DesktopZephkitAds : IZephkitAds
{
    public double BannerReadyTime => 0;

    public bool IsInterstitialAvailable(string placement) => false;
    public void ShowInterstitial(string placement, Action closed) => closed();

    public bool IsRewardedAvailable(string placement) => TheatreScreen.IsAvailable;

    public void ShowRewarded(string placement, Action<bool> closed)
    {
        // The caller has switched the input off for an advert, but the player needs it to close the play.
        UserInputService.Instance?.IsEnabled = true;
        TheatreScreen.Show(new TheatreScreen.Input(closed));
    }

    public void ShowBanner() { }
    public void HideBanner() { }
}
