namespace Tidemark.Game;

/// <summary>
/// Reports what happens in the game, with one method for each event. All may be called at any time, even before the publisher's kit has
/// started. A placement says where goods came from or went to, or where an advert was shown.
/// </summary>
public static partial class AnalyticsHelper
{
    /// <summary>The placement of things that the hero gets back after a death.</summary>
    public const string RestoreItemsPlacement = "restore_after_kill";

    /// <summary>Raised when things that the hero got back after a death were reported.</summary>
    public static event Action? LostItemsRestored
    {
        add => Now.LostItemsRestored += value;
        remove => Now.LostItemsRestored -= value;
    }

    /// <summary>Raised when a video was offered, with its placement.</summary>
    public static event Action<string>? RewardedVideoOfferTracked
    {
        add => Now.RewardedVideoOfferTracked += value;
        remove => Now.RewardedVideoOfferTracked -= value;
    }

    /// <summary>Placements at which the player only moves what he already has, so that it does not count as a gain.</summary>
    public static IReadOnlyList<string> IgnorePlacements { get; } = [InventoryScreen.ReturnPlacement, "container_move"];

    private static State Now => World.Current.State<State>();
    private static IZephkitAnalytics Kit => Zephkit.Current.Analytics;

    /// <summary>Reports an event together with the player's state.</summary>
    private static void TrackWithState(string name, int number = 0, string text = "") => Kit.TrackEvent(name, number, 0, text, ReportContext.Game);

    private static void TrackTexts(string name, string text, string context = "") => Kit.TrackEvent(name, 0, 0, text, context);

    private sealed partial class State
    {
        public Action? LostItemsRestored { get; set; }
        public Action<string>? RewardedVideoOfferTracked { get; set; }
    }
}
