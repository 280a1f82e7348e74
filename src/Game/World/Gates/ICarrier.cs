namespace Tidemark.Game;

/// <summary>A place that takes the hero to another place. If he may have stopped there by chance, the player first reads where the way goes.</summary>
public interface ICarrier : IPlace
{
    /// <summary>The name of the other place; none where nobody has to be told.</summary>
    string? Destination { get; }

    /// <summary>
    /// Whether the hero cannot walk into the place, such as the side of a ship. If no sign says where the way goes, he goes in when he runs against
    /// the place, and not when he only stops beside it.
    /// </summary>
    bool IsSolid => false;

    /// <summary>
    /// Seconds until the place takes a hero who stays. If he has stopped for something else, it never does. The player has time to read where the way
    /// goes, and to walk on.
    /// </summary>
    float IPlace.GetPatience(bool isHeldUp) => isHeldUp || IsSolid && Destination is null ? float.PositiveInfinity
        : Destination is null ? Intent.Stopped : IsGoal ? Intent.Waiting : Intent.Staying;
}
