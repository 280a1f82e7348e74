namespace Tidemark.Game;

/// <summary>Stands in for the publisher's kit on a desktop.</summary>
public sealed class DesktopZephkitCore : IZephkitCore
{
    private const string PremiumKey = "ZephkitPremium";

    public bool IsInitialized { get; private set; }
    public bool IsPremium => World.Current.Preferences.GetInt(PremiumKey) > 0;
    public string RemoteConfig => "";
    public Canvas? Canvas => null;
    public Canvas? BannerCanvas => null;

    public void Start(ZephkitConfiguration configuration) => IsInitialized = true;
    public void ReportLoaded() { }

    public void GrantPremium()
    {
        World.Current.Preferences.Set(PremiumKey, 1);
        // Written at once, so that no crash takes away what the player has paid for.
        World.Current.Preferences.Flush();
    }

    public bool HasCustomPopup(string placement) => false;
}
