namespace Tidemark.Game;

/// <summary>A perch.</summary>
public sealed class BirdPoint : MultiInstanceBehaviour<BirdPoint>
{
    /// <summary>Who sits there, or is on the way to it.</summary>
    public Bird? CurrentBird { get; set; }
}
