using System.Numerics;

namespace Tidemark.Game;

/// <summary>A dashed field on the ground. When the hero stands on it, something opens, or he pays, leaves or fetches goods.</summary>
public interface IMat
{
    Transform Transform { get; }

    /// <summary>The way from the visitor to the edge of the mat; null if nothing waits there for him.</summary>
    Vector3? FindWay(ResourceCollector visitor);
}
