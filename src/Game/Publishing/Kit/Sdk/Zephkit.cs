namespace Tidemark.Game;

/// <summary>The services of the publisher's kit. On a desktop other classes stand in for it.</summary>
public sealed class Zephkit
{
    public static Zephkit Current => World.Current.State<Zephkit>();

    public IZephkitCore Core { get; set; } = new DesktopZephkitCore();
    public IZephkitAds Ads { get; set; } = new DesktopZephkitAds();
    public IZephkitAnalytics Analytics { get; set; } = new SilentAnalytics();
    public IZephkitTexts Texts { get; set; } = new DesktopZephkitTexts();
    public IZephkitPages Pages { get; set; } = new DesktopZephkitPages();

    /// <summary>The web address of content that is not on the device; null for the usual address.</summary>
    public string? CdnEndpoint { get; set; }
}
