namespace Tidemark.Game;

// Reports missions to the publisher's kit, which calls them levels. Only one level is open at a time. It may have stages.
public static partial class AnalyticsHelper
{
    private const int None = -1;

    /// <summary>Opens a level, after ending one that is still open.</summary>
    public static void TrackLevelStarted(int level, string tag)
    {
        if (Now.Level >= 0)
        {
            if (level < Now.Level)
                TrackLevelCompleted(0, "");
            else
                TrackLevelFailed(0);
        }
        (Now.Level, Now.Stage) = (level, None);
        Kit.TrackLevelStarted(tag, level);
    }

    /// <param name="startNumber">The number of the first stage of a level.</param>
    public static void TrackLevelStageStarted(string name, int startNumber = 1)
    {
        if (Now.Level < 0)
            return;
        if (string.IsNullOrEmpty(name))
        {
            Log.Error("Trying to log level chunk start without NAME!");
            return;
        }
        Now.Stage = Now.Stage >= 0 ? Now.Stage + 1 : Math.Max(startNumber, 1);
        Kit.TrackChunkStarted(name, Now.Stage);
    }

    public static void TrackLevelCompleted(int score, string tag)
    {
        if (Now.Level < 0)
            return;
        if (Now.Stage >= 0)
            Kit.TrackChunkCompleted();
        var level = Now.Level;
        ResetLevelTracking();
        Now.Stage = None;
        Kit.TrackLevelCompleted(tag, level, score);
    }

    /// <summary>Reports a failure. The level itself stays open.</summary>
    public static void TrackLevelFailed(int score)
    {
        if (Now.Level < 0)
            return;
        if (Now.Stage >= 0)
            Kit.TrackChunkFailed();
        Kit.TrackLevelFailed(Now.Level, score);
    }

    /// <summary>Forgets the open level without a report.</summary>
    public static void ResetLevelTracking() => Now.Level = None;

    /// <summary>Reports that the player comes to a place other than the main island, such as a cave.</summary>
    public static void TrackExtraLevelStarted(string tag) => Kit.TrackLevelExtraStarted(tag);

    public static void TrackExtraLevelCompleted(string tag) => Kit.TrackLevelExtraCompleted(tag, 0);

    private sealed partial class State
    {
        public int Level { get; set; } = None;
        public int Stage { get; set; } = None;
    }
}
