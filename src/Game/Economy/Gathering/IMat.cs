using System.Numerics;

namespace Tidemark.Game;

/// <summary>A spot on the ground where the hero pays, trades or opens a screen.</summary>
public interface IMat
{
    Transform Transform { get; }

    /// <summary>The way from the visitor to the edge of the mat; null if he has nothing to do there.</summary>
    Vector3? FindWay(ResourceCollector visitor);
}
