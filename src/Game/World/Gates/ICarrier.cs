namespace Tidemark.Game;

/// <summary>A place that takes the hero to another one. If he may have stopped there by chance, the player first reads where the way goes.</summary>
public interface ICarrier : IPlace
{
    /// <summary>The name of the other place; none where nobody has to be told.</summary>
    string? Destination { get; }
}
