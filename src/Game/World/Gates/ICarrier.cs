namespace Tidemark.Game;

/// <summary>Takes a hero who stays there for a moment to another place.</summary>
public interface ICarrier
{
    /// <summary>The name of that place; none where nobody has to be told.</summary>
    string? Destination { get; }

    /// <summary>How much of the moment is over, from 0 to 1; below 0 it has not begun yet.</summary>
    float Stay { get; }
}
