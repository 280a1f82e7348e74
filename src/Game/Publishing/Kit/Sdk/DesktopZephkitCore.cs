namespace Tidemark.Game;

/// <summary>A kit that is always ready and has nothing to say.</summary>
public sealed class DesktopZephkitCore : IZephkitCore
{
    public bool IsInitialized { get; private set; }
    public bool IsPremium => false;
    public string RemoteConfig => "";
    public Canvas? Canvas => null;
    public Canvas? BannerCanvas => null;

    public void Start(ZephkitConfiguration configuration) => IsInitialized = true;
    public void ReportLoaded() { }
    public bool HasCustomPopup(string placement) => false;
}
