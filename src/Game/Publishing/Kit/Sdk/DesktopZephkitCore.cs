namespace Tidemark.Game;

/// <summary>Stands in for the kit on a desktop: it is ready at once, and brings no settings or windows of the publisher.</summary>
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
        // Written at once, or a crash could take away what the player has paid for: each start copies it from here into the save.
        World.Current.Preferences.Flush();
    }

    public bool HasCustomPopup(string placement) => false;
}
