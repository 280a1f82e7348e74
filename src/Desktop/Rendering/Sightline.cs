using System.Numerics;

namespace Tidemark.Desktop.Rendering;

/// <summary>
/// The way from the eye to the hero, and to others whom the player must not lose. Mostly nothing stands there, and they need not be drawn
/// a second time through what hides them.
/// </summary>
/// <param name="body">The bounds around all these figures.</param>
internal readonly struct Sightline(Bounds body, Vector3 eye)
{
    /// <summary>Metres before a figure within which things, such as grass and flowers, do not count as hiding it.</summary>
    public const float Least = 0.6f;

    private const float LowHeight = 1.6f;           // metres: a cart or a fence of this height does not hide a figure
    private const float Reach = 1.2f;               // metres; a small thing so near to the middle of the figures is a load that they carry, and does not hide them

    private readonly Vector3 _middle = body.Center + Vector3.UnitY * Least / 2;
    private readonly Vector3 _half = (body.Size - Vector3.UnitY * Least) / 2;

    /// <summary>The height up to which things hide only a figure's legs. If the legs shone through, the figure would seem to stand in the thing.</summary>
    public float Low { get; } = body.Min.Y + LowHeight;

    /// <summary>Whether a thing in these bounds may hide a part of the figures.</summary>
    public bool IsCrossedBy(in Bounds bounds)
    {
        var (start, end) = (Least / Vector3.Distance(_middle, eye), 1f);
        var isCarried = Vector3.DistanceSquared(bounds.Center, _middle) <= Reach * Reach && bounds.Size.LengthSquared() <= 4 * Reach * Reach;
        return !isCarried && bounds.Max.Y > Low && new Bounds(bounds.Min - _half, bounds.Max + _half).Cut(_middle, eye - _middle, ref start, ref end);
    }
}
