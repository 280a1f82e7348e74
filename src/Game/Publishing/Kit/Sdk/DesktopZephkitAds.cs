namespace Tidemark.Game;

/// <summary>No adverts but the ones that the player asks for, and these are short plays of our own.</summary>
public sealed class DesktopZephkitAds : IZephkitAds
{
    public double BannerReadyTime => 0;

    public bool IsInterstitialAvailable(string placement) => false;
    public void ShowInterstitial(string placement, Action closed) => closed();

    public bool IsRewardedAvailable(string placement) => TheatreScreen.IsAvailable;

    public void ShowRewarded(string placement, Action<bool> closed)
    {
        // Whoever shows adverts of others has switched the input off, but this one is closed inside the game.
        UserInputService.Instance?.IsEnabled = true;
        TheatreScreen.Show(new TheatreScreen.Input(closed));
    }

    public void ShowBanner() { }
    public void HideBanner() { }
}
