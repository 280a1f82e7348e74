using System.Numerics;

namespace Tidemark.Engine;

public sealed partial class PhysicsSystem
{
    private static readonly int GroundLayer = Layers.Mask("Default");

    /// <summary>Finds the first surface that a ray meets from outside.</summary>
    /// <param name="direction">Of any length.</param>
    /// <param name="layers">One bit for each layer that can be hit. The ground counts as <c>Default</c>.</param>
    public bool Raycast(Vector3 from, Vector3 direction, out RayHit hit, float length = float.PositiveInfinity, int layers = ~0, bool hitTriggers = true)
    {
        hit = default;
        return RaycastAll(from, direction, new Span<RayHit>(ref hit), length, layers, hitTriggers) > 0;
    }

    /// <summary>Fills in hits on a ray, nearest first, and returns their number.</summary>
    /// <inheritdoc cref="Raycast"/>
    public int RaycastAll(Vector3 from, Vector3 direction, Span<RayHit> hits, float length = float.PositiveInfinity, int layers = ~0, bool hitTriggers = true)
    {
        direction = Vectors.Direction(direction);
        if (direction == Vector3.Zero || hits.IsEmpty)
            return 0;
        PlaceMoved();
        _found.Clear();
        _map.FindAlong(from, direction, length, _found);
        var count = 0;
        foreach (var collider in _found)
        {
            if ((hitTriggers || !collider.IsTrigger) && (layers & 1 << collider.SceneObject.Layer) != 0
                && collider.Raycast(from, direction, Reach(hits, count, length), out var distance, out var normal))
                Insert(hits, ref count, new RayHit(from + direction * distance, normal, distance, collider));
        }
        if ((layers & GroundLayer) != 0 && Ground is { } ground
            && GroundRay.Hits(ground, from, direction, Reach(hits, count, length), out var depth, out var slope))
            Insert(hits, ref count, new RayHit(from + direction * depth, slope, depth, null));
        return count;
    }

    /// <summary>The distance beyond which no hit matters any more.</summary>
    private static float Reach(ReadOnlySpan<RayHit> hits, int count, float length) => count == hits.Length ? hits[^1].Distance : length;

    private static void Insert(Span<RayHit> hits, ref int count, in RayHit hit)
    {
        var at = Math.Min(count, hits.Length - 1);
        for (; at > 0 && hits[at - 1].Distance > hit.Distance; at--)
            hits[at] = hits[at - 1];
        hits[at] = hit;
        count = Math.Min(count + 1, hits.Length);
    }
}
