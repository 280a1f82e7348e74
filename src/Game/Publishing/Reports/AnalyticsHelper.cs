namespace Tidemark.Game;

/// <summary>Tells the publisher what happens in the game. A placement says where goods came from or went to, or where a video was offered.</summary>
public static partial class AnalyticsHelper
{
    /// <summary>The placement of things that the hero gets back after a death.</summary>
    public const string RestoreItemsPlacement = "restore_after_kill";

    /// <summary>Raised some seconds after the hero got back goods that he lost when he died. May come several times.</summary>
    public static event Action? LostItemsRestored
    {
        add => Now.LostItemsRestored += value;
        remove => Now.LostItemsRestored -= value;
    }

    /// <summary>Raised when the offer of a video is reported, with its placement.</summary>
    public static event Action<string>? RewardedVideoOfferTracked
    {
        add => Now.RewardedVideoOfferTracked += value;
        remove => Now.RewardedVideoOfferTracked -= value;
    }

    /// <summary>Placements at which the player moves what he already has. That does not count as a gain.</summary>
    public static IReadOnlyList<string> IgnorePlacements { get; } = [InventoryScreen.ReturnPlacement, "container_move"];

    private static State Now => World.Current.State<State>();
    private static IZephkitAnalytics Kit => Zephkit.Current.Analytics;

    /// <summary>Reports an event together with the player's levels, money and goods.</summary>
    private static void TrackWithState(string name, int number = 0, string text = "") => Kit.TrackEvent(name, number, 0, text, ReportContext.Game);

    private static void TrackTexts(string name, string text, string context = "") => Kit.TrackEvent(name, 0, 0, text, context);

    private sealed partial class State
    {
        public Action? LostItemsRestored { get; set; }
        public Action<string>? RewardedVideoOfferTracked { get; set; }
    }
}
