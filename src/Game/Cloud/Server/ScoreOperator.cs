namespace Tidemark.Game.Cloud;

/// <summary>What a new score does to the one that is there.</summary>
public enum ScoreOperator
{
    /// <summary>As the leaderboard has it.</summary>
    NoOverride = 0,
    Best = 1,
    Set = 2,
    Increment = 3,
    Decrement = 4,
}
