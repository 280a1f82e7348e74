using System.Numerics;

namespace Tidemark.Game;

/// <summary>A place where a bridge fits. While a mission leads over water, its arrow points to the bridge that is missing.</summary>
public sealed class Crossing : Component
{
    private const float ArmLength = 2.5f;           // metres

    [Authored] private LimitedResourceReceiverBase _site = null!;   // on the shore from which it is built
    [Authored] private Transform _middle = null!;

    private Vector3 NearShore => _site.Transform.Position;
    private Vector3 FarShore => 2 * _middle.Position - NearShore;

    /// <summary>The bridge that brings the hero nearest to a place; none when a way leads there already, or no bridge can be built.</summary>
    public static LimitedResourceReceiverBase? FindMissing(Vector3 goal)
    {
        var crossings = World.Current.FindAll<Crossing>();
        if (crossings.Count == 0 || Nearest.CanWalkTo(goal))
            return null;
        var missing = crossings.FindAll(static crossing => !crossing._site.IsFull && Nearest.CanWalkTo(crossing.NearShore) && !Nearest.CanWalkTo(crossing.FarShore));
        var best = missing.MinBy(crossing => Vector3.DistanceSquared(crossing.FarShore, goal));
        // Another one may lead to the same land, and the player have paid for it already.
        return best is null ? null : missing.Where(crossing => crossing.LeadsWhere(best)).MaxBy(crossing => (crossing._site.GetFillAmount(), crossing == best))!._site;
    }

    private bool LeadsWhere(Crossing other) => World.Navigation.CanReach(FarShore, other.FarShore, ArmLength, NavMeshLayerMask.Walkable);
}
