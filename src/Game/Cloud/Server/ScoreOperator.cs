namespace Tidemark.Game.Cloud;

/// <summary>What a new score does to the old one.</summary>
public enum ScoreOperator
{
    /// <summary>The leaderboard's own rule decides.</summary>
    NoOverride = 0,
    Best = 1,
    Set = 2,
    Increment = 3,
    Decrement = 4,
}
