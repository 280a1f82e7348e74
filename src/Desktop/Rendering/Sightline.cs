using System.Numerics;

namespace Tidemark.Desktop.Rendering;

/// <summary>
/// The way from the eye to those whom the player must not lose. Mostly nothing stands there, and they need not be drawn a second
/// time through what hides them.
/// </summary>
/// <param name="body">Around all of them.</param>
internal readonly struct Sightline(Bounds body, Vector3 eye)
{
    /// <summary>Metres before somebody in which nothing hides him, such as grass and flowers.</summary>
    public const float Least = 0.6f;

    private const float LowHeight = 1.6f;           // metres: whoever stands behind a cart or a fence is still seen
    private const float Reach = 1.2f;               // metres around his middle, in which lies what he carries

    private readonly Vector3 _middle = body.Center + Vector3.UnitY * Least / 2;
    private readonly Vector3 _half = (body.Size - Vector3.UnitY * Least) / 2;

    /// <summary>The height up to which things hide only his legs. Shown there, he would seem to stand in them.</summary>
    public float Low { get; } = body.Min.Y + LowHeight;

    /// <summary>Whether something in these bounds may hide a part of them.</summary>
    public bool IsCrossedBy(in Bounds bounds)
    {
        var (start, end) = (Least / Vector3.Distance(_middle, eye), 1f);
        var isCarried = Vector3.DistanceSquared(bounds.Center, _middle) <= Reach * Reach && bounds.Size.LengthSquared() <= 4 * Reach * Reach;
        return !isCarried && bounds.Max.Y > Low && new Bounds(bounds.Min - _half, bounds.Max + _half).Cut(_middle, eye - _middle, ref start, ref end);
    }
}
