using System.Globalization;

namespace Tidemark.Game.Edition;

/// <summary>Reports to the publisher's statistics how levels begin and end, and other events.</summary>
public static class GameTJ
{
    /// <summary>The level that was entered last.</summary>
    public static string currLevelName { get => World.Current.State<Level>().Name; private set => World.Current.State<Level>().Name = value; }

    public static void Level_Enter(int number)
    {
        GameCtrl.tyr_wepon = false;
        GameCtrl.revice = false;
        Level_Enter(number.ToString(CultureInfo.InvariantCulture));
    }

    public static void Level_Enter(string levelName)
    {
        currLevelName = levelName;
        Log.Info($"=======> Level_Enter {levelName}");
        Tessel.Current.Statistics.StartLevel(levelName);
    }

    public static void Level_Fail()
    {
        Log.Info($"=======> Level_Fail {currLevelName}");
        Tessel.Current.Statistics.FailLevel(currLevelName, "");
    }

    public static void Level_Succ()
    {
        Log.Info($"=======> Level_Succ {currLevelName}");
        Tessel.Current.Statistics.FinishLevel(currLevelName, "");
    }

    /// <summary>The event of a video is named like the video itself.</summary>
    public static string videoAdEventId(string adName) => adName;

    public static void CustomEvent(string id, string label) => StatisticsEvent.Send(id, label);

    /// <inheritdoc cref="MyGameTj.CustomEvent(string, string, string?, string[])"/>
    public static void CustomEvent(string id, string key, string? value, params string[]? pairs) => StatisticsEvent.Send(id, key, value, pairs);

    public static void CustomEvent(string id, IReadOnlyDictionary<string, string?>? values) => StatisticsEvent.Send(id, values);

    private sealed class Level
    {
        public string Name { get; set; } = "";
    }
}
