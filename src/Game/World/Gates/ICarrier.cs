namespace Tidemark.Game;

/// <summary>Takes whoever stays there for a moment to another place.</summary>
public interface ICarrier
{
    /// <summary>What that place is called; none where nobody has to be told.</summary>
    string? Destination { get; }

    /// <summary>How much of the moment is over, from 0 to 1; below 0 it has not begun yet.</summary>
    float Stay { get; }
}
