namespace Tidemark.Game;

/// <summary>The player's state, which many reports contain.</summary>
internal static class ReportContext
{
    public static string Game => Save?.GetGameContext() ?? "";

    /// <summary>The name of the present mission in the statistics.</summary>
    public static string Mission => Save?.CurrentTutorialTrackId ?? "";

    public static string Location => Save?.CurrentLocation ?? "";
    public static int LevelNumber => Save?.LevelNumber ?? 1;

    private static GameSaveData? Save => GameSaveData.Instance;

    public static string GetDungeon(string dungeon, int total, int killed, float seconds) => Save?.GetDungeonContext(dungeon, total, killed, seconds) ?? "";
    public static string GetItemUpgrade(EquipmentItem item) => Save?.GetItemUpgradeContext(item) ?? "";
}
