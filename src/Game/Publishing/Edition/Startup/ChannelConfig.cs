namespace Tidemark.Game.Edition;

/// <summary>The settings of one channel in "mygameconfig.json". A channel is the shop or portal through which the game came.</summary>
public sealed class ChannelConfig
{
    /// <summary>"def" is the entry for all channels without one of their own.</summary>
    public string channel { get; set; } = "";

    public int initCoin { get; set; }
    public int initGems { get; set; }
    public bool iap { get; set; } = true;
    public bool skipIAP { get; set; }
    public bool notify { get; set; } = true;

    /// <summary>Meant to allow adverts for the publisher's other games. They are always allowed, so this has no effect.</summary>
    public bool oppoHutui { get; set; } = true;

    public bool moregame { get; set; }
    public bool allUnlock { get; set; }
    public bool wxLogin { get; set; }
    public bool skipBanner { get; set; }
    public bool skipLoadmsg { get; set; }

    /// <summary>Whether rewarded videos count as watched without being shown.</summary>
    public bool skipAd { get; set; }

    public bool skipPlaqueAd { get; set; }

    /// <summary>Turns the test mode on.</summary>
    public bool tool { get; set; }

    /// <summary>How players reach us, for the settings screen.</summary>
    public string contact_us { get; set; } = "";
}
