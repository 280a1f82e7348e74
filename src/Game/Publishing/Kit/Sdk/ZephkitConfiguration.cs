namespace Tidemark.Game;

/// <summary>The settings with which the kit starts.</summary>
public sealed class ZephkitConfiguration
{
    /// <summary>The name of the game for the kit. It is no secret.</summary>
    public string ApplicationKey { get; set; } = "tidmark";

    /// <summary>Whether the kit shows banners by itself.</summary>
    public bool AutoBanner { get; set; }

    /// <summary>Whether the kit decides when a banner may appear.</summary>
    public bool AutoBannerTimeouts { get; set; }

    /// <summary>The drawing order of the kit's windows among those of the game.</summary>
    public int CanvasOrder { get; set; } = 2000;

    /// <summary>Called when the publisher has sent new settings.</summary>
    public Action? RemoteConfigUpdated { get; set; }
}
