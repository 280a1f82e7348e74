using System.Numerics;

namespace Tidemark.Game;

/// <summary>Dashes on the ground: something opens to who stands on them, or he pays, leaves or fetches goods there.</summary>
public interface IMat
{
    Transform Transform { get; }

    /// <summary>The way to its edge, if anything waits there for him.</summary>
    Vector3? FindWay(ResourceCollector visitor);
}
