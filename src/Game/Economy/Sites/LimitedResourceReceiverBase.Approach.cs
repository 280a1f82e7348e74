using System.Numerics;

namespace Tidemark.Game;

// The last step onto a site, for a hero who has stopped just before it.
public abstract partial class LimitedResourceReceiverBase : IMat
{
    private bool IsLand => Id.Contains(ResourceStorage.CellMask, StringComparison.Ordinal);

    /// <summary>The way to the site; null if the hero should not be led there to pay.</summary>
    public Vector3? FindWay(ResourceCollector visitor)
    {
        if (!IsInitialized || IsLocked || IsSettled || IsFull || World.Clock.Time - visitor.StandTime < AppearedAt || !HasOnlySpare(visitor))
            return null;
        if (!IsLand || Guide.IsGoal(this))
            return Visit.GetWay(visitor, GetComponent<Collider>()!);
        var way = (Transform.Position - visitor.Transform.Position) with { Y = 0 };
        return Vectors.Direction(way) * MathF.Max(way.Length() - RingRadius, 0);
    }

    private bool HasOnlySpare(ResourceCollector visitor)
    {
        var hasSome = false;
        foreach (var part in ResourceSets)
        {
            if (GetLeftAmount(part.Type) <= 0 || visitor.ResourceStorage.GetResource(part.Type) <= 0)
                continue;
            if (!Guide.Counts(this) && Needs.Of(part.Type).Reserved > 0)
                return false;
            hasSome = true;
        }
        return hasSome;
    }
}
