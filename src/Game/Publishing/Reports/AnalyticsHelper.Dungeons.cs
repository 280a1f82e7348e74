using System.Globalization;

namespace Tidemark.Game;

// Reports about the hero's visits to dungeons.
public static partial class AnalyticsHelper
{
    private const string DungeonEntriesKey = "dixiacheng";

    public static void DungeonStarted(string dungeon, int total)
    {
        TrackDungeon("dungeon_started", dungeon, total, 0, 0);
        EditorDebug.Log($"Dungeon [{dungeon}] started! Total enemies: {total}");
        SetEnterDungeonTimes();
    }

    /// <summary>Reports that the hero has left without beating the boss of the dungeon.</summary>
    public static void DungeonLeaved(string dungeon, int total, int killed, float seconds)
    {
        TrackDungeon("dungeon_leave", dungeon, total, killed, seconds);
        EditorDebug.Log($"Dungeon [{dungeon}] leaved! Enemies killed: {killed}/{total}. Time inside: {seconds}s.");
        World.Current.Find<GameHudManager>()?.ChangeMain(true);
    }

    public static void DungeonCompleted(string dungeon, int total, int killed, float seconds)
    {
        TrackDungeon("dungeon_completed", dungeon, total, killed, seconds);
        EditorDebug.Log($"Dungeon [{dungeon}] completed! Enemies killed: {killed}/{total}. Time inside: {seconds}s.");
    }

    public static void DungeonFailed(string dungeon, int total, int killed, float seconds)
    {
        TrackDungeon("dungeon_failed", dungeon, total, killed, seconds);
        EditorDebug.Log($"Dungeon [{dungeon}] Failed! Enemies killed: {killed}/{total}. Time inside: {seconds}s.");
    }

    public static void DungeonRevive(string dungeon, int total, int killed, float seconds)
    {
        TrackDungeon("dungeon_revive", dungeon, total, killed, seconds);
        EditorDebug.Log($"Revive was used in [{dungeon}]! Enemies killed: {killed}/{total}. Time inside: {seconds}s.");
    }

    /// <summary>Reports that the hero has got back the things that he lost when he died.</summary>
    public static void DungeonItemsRestored(string dungeon, int total, int killed, float seconds)
    {
        TrackDungeon("dungeon_pickup", dungeon, total, killed, seconds);
        EditorDebug.Log($"Pickup lost items in [{dungeon}]! Enemies killed: {killed}/{total}. Time inside: {seconds}s.");
    }

    /// <summary>Counts one more visit to a dungeon.</summary>
    public static void SetEnterDungeonTimes()
    {
        var preferences = World.Current.Preferences;
        var entries = preferences.GetInt(DungeonEntriesKey) + 1;
        Edition.MyGameTj.self_InGame("map", entries.ToString(CultureInfo.InvariantCulture));
        preferences.Set(DungeonEntriesKey, entries);
        preferences.Flush();
        World.Current.Find<GameHudManager>()?.ChangeMain(false);
    }

    private static void TrackDungeon(string name, string dungeon, int total, int killed, float seconds) =>
        TrackTexts(name, dungeon, ReportContext.GetDungeon(dungeon, total, killed, seconds));
}
