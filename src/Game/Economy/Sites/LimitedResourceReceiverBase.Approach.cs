using System.Numerics;

namespace Tidemark.Game;

// The last step onto a site, for a hero who has stopped just before it.
public abstract partial class LimitedResourceReceiverBase : IMat
{
    private bool IsLand => Id.Contains(ResourceStorage.CellMask, StringComparison.Ordinal);

    /// <summary>
    /// The way to the site. Null if nothing can be paid there now, if the site appeared while the hero stood here, if the hero has nothing for it,
    /// or if he would also give what his mission needs.
    /// </summary>
    public Vector3? FindWay(ResourceCollector visitor)
    {
        if (!IsInitialized || IsLocked || IsSettled || IsFull || World.Clock.Time - visitor.StandTime < _appearedAt || !HasOnlySpare(visitor))
            return null;
        if (!IsLand)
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
