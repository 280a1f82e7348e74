namespace Tidemark.Game;

/// <summary>A kit that is always ready and has nothing to say.</summary>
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
        // Written at once: the player has paid for it, and the save only copies what is written here.
        World.Current.Preferences.Flush();
    }

    public bool HasCustomPopup(string placement) => false;
}
