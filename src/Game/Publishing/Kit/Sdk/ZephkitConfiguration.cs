namespace Tidemark.Game;

/// <summary>How the kit starts.</summary>
public sealed class ZephkitConfiguration
{
    /// <summary>Names the game to the kit. It opens nothing.</summary>
    public string ApplicationKey { get; set; } = "tidmark";

    /// <summary>Whether the kit shows banners by itself.</summary>
    public bool AutoBanner { get; set; }

    /// <summary>Whether a banner waits for the kit's own moment.</summary>
    public bool AutoBannerTimeouts { get; set; }

    /// <summary>Where the kit's own windows stand among those of the game.</summary>
    public int CanvasOrder { get; set; } = 2000;

    /// <summary>Called when new settings have come from afar.</summary>
    public Action? RemoteConfigUpdated { get; set; }
}
