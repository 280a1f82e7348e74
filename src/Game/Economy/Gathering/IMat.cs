using System.Numerics;

namespace Tidemark.Game;

/// <summary>A spot on the ground where the hero pays, trades, opens a screen or goes through a door.</summary>
public interface IMat : IGoal
{
    /// <summary>The way from the visitor to the edge of the mat; null if he has nothing to do there.</summary>
    Vector3? FindWay(ResourceCollector visitor);
}
