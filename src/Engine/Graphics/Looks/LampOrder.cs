using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Sorts lamps by their distance from the spot on the ground at which the camera looks. Only the first few in the list give light.</summary>
internal sealed class LampOrder
{
    // Kept as a delegate: from a comparer the list would make a new delegate at each sort.
    private readonly Comparison<LampLight> _nearestFirst;
    private Vector3 _place;

    public LampOrder() => _nearestFirst = (one, other) => Vector3.DistanceSquared(one.Now, _place).CompareTo(Vector3.DistanceSquared(other.Now, _place));

    public void Sort(List<LampLight> lamps, Transform camera)
    {
        var (eye, way) = (camera.Position, camera.Forward);
        _place = eye + way * (way.Y < 0 ? Math.Max(eye.Y / -way.Y, 0) : 0);
        lamps.Sort(_nearestFirst);
    }
}
