namespace Tidemark.Game;

/// <summary>
/// Keeps new kinds of offers apart, so that the player does not run into several of them at once. An offer that has to wait comes after the
/// pause. If it belongs to a place, the player also gets it by staying there. Kinds that he has met before never wait.
/// </summary>
internal static class NewOffer
{
    private const float Pause = 120;                    // seconds between two new kinds of offers

    /// <summary>Whether an offer of that kind may be shown now. In a level without a mission, such as TestGround, no offer waits.</summary>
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
        /// <summary>When the player met a new kind last.</summary>
        public double Time { get; set; } = double.NegativeInfinity;
    }
}
