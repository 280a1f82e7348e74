using System.Numerics;

namespace Tidemark.Game;

/// <summary>A place that takes the hero to another place, such as a gate, a door or a tide stone.</summary>
public interface ICarrier : IPlace, IMat
{
    /// <summary>What the <see cref="WaySign"/> says about the way from here; null if the sign stays hidden.</summary>
    string? Destination { get; }

    /// <summary>Whether the hero cannot walk into the place, such as the side of a ship.</summary>
    bool IsSolid => false;

    /// <summary>Seconds until the place takes a hero who stays. If he has stopped for something else, it never does.</summary>
    float IPlace.GetPatience(bool isHeldUp) => isHeldUp || IsSolid && Destination is null ? float.PositiveInfinity
        : Destination is null ? Intent.Stopped : IsGoal ? Intent.Waiting : Intent.Staying;

    /// <summary>The way of the last step, which the hero takes by himself if the arrow leads to this place. Otherwise null, and the player has to steer him in.</summary>
    Vector3? IMat.FindWay(ResourceCollector visitor) =>
        IsGoal && !IsSolid && !Visit.Current.WasClosed(this, visitor) ? Visit.GetWay(visitor, Transform.GetComponent<Collider>()!) : null;
}
