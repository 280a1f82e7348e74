using System.Numerics;

namespace Tidemark.Game;

public static partial class Helpers
{
    /// <summary>The element nearest to a place.</summary>
    public static T? GetNearest<T>(Transform from, IReadOnlyList<T> elements) where T : Component => GetNearestValid(from, elements, static _ => true);

    /// <inheritdoc cref="GetNearest{T}"/>
    public static T? GetNearestValid<T>(Transform from, IReadOnlyList<T> elements, Func<T, bool> isValid) where T : Component
    {
        T? nearest = null;
        var (best, place) = (float.MaxValue, from.Position);
        for (var i = 0; i < elements.Count; i++)
        {
            if (!isValid(elements[i]) || Vector3.Distance(elements[i].Transform.Position, place) is var distance && distance >= best)
                continue;
            (nearest, best) = (elements[i], distance);
        }
        return nearest;
    }

    public static List<T> GetValid<T>(IEnumerable<T> elements, Func<T, bool> isValid) where T : Component => [.. elements.Where(isValid)];
    public static List<T> GetValid<T>(Transform from, IEnumerable<T> elements, Func<Transform, T, bool> isValid) where T : Component => [.. elements.Where(element => isValid(from, element))];

    public static T? GetRandomValid<T>(IEnumerable<T> elements, Func<T, bool> isValid) where T : Component =>
        GetValid(elements, isValid) is { Count: > 0 } valid ? valid.GetRandom() : null;

    public static List<T> GetVisible<T>(Transform from, IEnumerable<T> elements) where T : Component => GetValid(from, elements, IsVisible);

    /// <summary>Whether nothing solid stands between a place and the target. The target's object needs a collider taller than a metre, because a ray at that height must hit it.</summary>
    public static bool IsVisible<T>(Transform from, T target) where T : Component
    {
        var way = target.Transform.Position - from.Position;
        return from.World.Physics.Raycast(from.Position + Vector3.UnitY, way, out var hit, way.Length() + 1, ObjectLayerMask.ProjectileTarget)
            && hit.Collider?.SceneObject == target.SceneObject;
    }

    /// <summary>A random element. A higher weight makes it more likely.</summary>
    public static T? RandomElementByWeight<T>(IEnumerable<T> elements, Func<T, float> weight)
    {
        var (total, sum) = (0f, 0f);
        foreach (var element in elements)
            total += weight(element);
        var threshold = total * World.Current.Random.Value();
        foreach (var element in elements)
        {
            sum += weight(element);
            if (sum >= threshold)
                return element;
        }
        return default;
    }
}
