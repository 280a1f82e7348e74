namespace Tidemark.Game;

/// <summary>
/// The services of the publisher's kit. On the desktop stand-ins answer at once; the kit's own, or those of a test, take their
/// places before the game starts.
/// </summary>
public sealed class Zephkit
{
    public static Zephkit Current => World.Current.State<Zephkit>();

    public IZephkitCore Core { get; set; } = new DesktopZephkitCore();
    public IZephkitAds Ads { get; set; } = new DesktopZephkitAds();
    public IZephkitAnalytics Analytics { get; set; } = new SilentAnalytics();
    public IZephkitTexts Texts { get; set; } = new DesktopZephkitTexts();
    public IZephkitPages Pages { get; set; } = new DesktopZephkitPages();

    /// <summary>The address of the game's content that the kit was told from afar; none for the game's own.</summary>
    public string? CdnEndpoint { get; set; }
}
