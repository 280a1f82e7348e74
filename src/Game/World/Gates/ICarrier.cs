namespace Tidemark.Game;

/// <summary>A place that takes the hero to another one. If he may have stopped there by chance, the player first reads where the way goes.</summary>
public interface ICarrier : IPlace
{
    /// <summary>The name of the other place; none where nobody has to be told.</summary>
    string? Destination { get; }

    /// <summary>How many seconds the player has to read that name, and to walk on.</summary>
    float ReadingTime => Intent.Staying;

    /// <summary>A hero who has stopped for something else is not carried off.</summary>
    float IPlace.GetPatience(bool isHeldUp) => isHeldUp ? float.PositiveInfinity : Destination is null ? Intent.Stopped : ReadingTime;
}
