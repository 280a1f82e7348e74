namespace Tidemark.Game;

/// <summary>The room that something takes over the island, in pixels of the window.</summary>
public sealed class AirPlace(AirRank rank)
{
    public AirRank Rank { get; } = rank;

    public Rect Room { get; set; }

    /// <summary>It is seen, so lower ones give way to it.</summary>
    public bool IsTaken { get; set; }
}
