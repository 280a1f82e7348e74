namespace Tidemark.Game.Edition;

/// <summary>Sends events to the publisher's statistics.</summary>
public static class MyGameTj
{
    public static bool homeshow => World.Current.State<Sent>().HomeShow;

    /// <summary>Reports that the game begins to load.</summary>
    public static void LoadingShow() => CustomEvent("app_loading_show", "");

    /// <summary>Reports that a level is loaded. Only the first call counts.</summary>
    public static void HomeShow()
    {
        if (homeshow)
            return;
        AD.OpenBanner();
        World.Current.State<Sent>().HomeShow = true;
        CustomEvent("app_home_show", "");
    }

    /// <summary>Reports that a video is offered.</summary>
    public static void VideoShow(string adPos)
    {
        if (adPos != "")
            CustomEvent("ad_video_ready", "ad_pos", adPos);
    }

    public static void self_InGame(string name, string value) => CustomEvent("self_InGame", name, value);
    public static void self_Time(string name, string value) => CustomEvent("self_Time", name, value);
    public static void self_Gift(string name, string value) => CustomEvent("self_Gift", name, value);
    public static void self_Plaque(string name, string value) => CustomEvent("self_Plaque", name, value);
    public static void self_store(string rewardName, string watchTimes) => CustomEvent("self_store", rewardName, watchTimes);
    public static void self_bank(string key, string value) => CustomEvent("self_bank", key, value);
    public static void self_endless(string key, string value) => CustomEvent("self_endless", key, value);
    public static void self_world(string world, params string[] pairs) => CustomEvent("self_world", "world", world, pairs);
    public static void self_rewards(string days, params string[] pairs) => CustomEvent("self_rewards", "days", days, pairs);

    // For weapons, drones and characters the statistics have the same event, "self_weapon", and tell them apart by the key.
    public static void self_weapon(string value) => CustomEvent("self_weapon", "golden", value);
    public static void self_drone(string value) => CustomEvent("self_weapon", "drone_id", value);
    public static void self_characters(string value) => CustomEvent("self_weapon", "characters_id", value);

    public static void CustomEvent(string id, string label) => StatisticsEvent.Send(id, label);

    /// <param name="pairs">Further keys, each followed by its value.</param>
    public static void CustomEvent(string id, string key, string? value, params string[]? pairs) => StatisticsEvent.Send(id, key, value, pairs);

    public static void CustomEvent(string id, IReadOnlyDictionary<string, string?>? values) => StatisticsEvent.Send(id, values);

    private sealed class Sent
    {
        public bool HomeShow { get; set; }
    }
}
