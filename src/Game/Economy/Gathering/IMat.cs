using System.Numerics;

namespace Tidemark.Game;

/// <summary>A field on the ground. When the hero stands on it, something opens, or he pays, leaves or fetches goods.</summary>
public interface IMat
{
    Transform Transform { get; }

    /// <summary>The way from the visitor to the edge of the mat; null if he has nothing to do there.</summary>
    Vector3? FindWay(ResourceCollector visitor);
}
