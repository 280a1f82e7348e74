namespace Tidemark.Game;

/// <summary>Keeps new kinds of offers apart, so that the player does not run into several of them at once.</summary>
internal static class NewOffer
{
    private const float Pause = 120;                    // seconds that must pass between two new kinds of offers

    public static bool MayCome(string kind) => MissionsManager.Instance?.CurrentMission is not { } mission || GameSaveData.Current.KnowsOffer(kind)
        || !mission.IsIntroducing && World.Current.Clock.Time >= World.Current.State<Latest>().Time + Pause;

    /// <summary>Remembers that the player has met an offer of that kind.</summary>
    public static void Note(string kind)
    {
        if (GameSaveData.Current.LearnOffer(kind))
            World.Current.State<Latest>().Time = World.Current.Clock.Time;
    }

    private sealed class Latest
    {
        /// <summary>When the player last met a new kind of offer.</summary>
        public double Time { get; set; } = double.NegativeInfinity;
    }
}
