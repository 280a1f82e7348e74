namespace Tidemark.Game;

/// <summary>
/// The services of the publisher's kit. On the desktop there are only stand-ins. The kit or a test puts its own in their places before
/// the game starts.
/// </summary>
public sealed class Zephkit
{
    public static Zephkit Current => World.Current.State<Zephkit>();

    public IZephkitCore Core { get; set; } = new DesktopZephkitCore();
    public IZephkitAds Ads { get; set; } = new DesktopZephkitAds();
    public IZephkitAnalytics Analytics { get; set; } = new SilentAnalytics();
    public IZephkitTexts Texts { get; set; } = new DesktopZephkitTexts();
    public IZephkitPages Pages { get; set; } = new DesktopZephkitPages();

    /// <summary>The address of newer content, if the publisher has told the kit one; null for the content that came with the game.</summary>
    public string? CdnEndpoint { get; set; }
}
