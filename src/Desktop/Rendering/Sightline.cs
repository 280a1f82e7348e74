using System.Numerics;

namespace Tidemark.Desktop.Rendering;

/// <summary>The way from the eye to the hero and other figures that the player must keep in sight. It tells whether a thing may hide them.</summary>
/// <param name="body">The bounds around these figures.</param>
internal readonly struct Sightline(Bounds body, Vector3 eye)
{
    /// <summary>Metres. A thing this close in front of a figure, such as grass, does not hide it.</summary>
    public const float Least = 0.6f;

    private const float LowHeight = 1.6f;           // metres above the feet; a thing that ends lower, such as a fence, does not hide a figure
    private const float Reach = 1.2f;               // metres; a small thing this near to the figures is taken for a load that they carry

    private readonly Vector3 _middle = body.Center + Vector3.UnitY * Least / 2;
    private readonly Vector3 _half = (body.Size - Vector3.UnitY * Least) / 2;

    /// <summary>The height in the world up to which things do not hide the figures.</summary>
    public float Low { get; } = body.Min.Y + LowHeight;

    /// <summary>Whether a thing in these bounds may hide a part of the figures.</summary>
    public bool IsCrossedBy(in Bounds bounds)
    {
        var (start, end) = (Least / Vector3.Distance(_middle, eye), 1f);
        var isCarried = Vector3.DistanceSquared(bounds.Center, _middle) <= Reach * Reach && bounds.Size.LengthSquared() <= 4 * Reach * Reach;
        return !isCarried && bounds.Max.Y > Low && new Bounds(bounds.Min - _half, bounds.Max + _half).Cut(_middle, eye - _middle, ref start, ref end);
    }
}
