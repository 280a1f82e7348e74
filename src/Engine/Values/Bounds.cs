using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A box in space whose edges run along the axes.</summary>
public readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    public Vector3 Center => (Min + Max) / 2;
    public Vector3 Size => Max - Min;

    public bool Contains(Vector3 point) => Vector3.Clamp(point, Min, Max) == point;
    public bool Overlaps(in Bounds other) =>
        Min.X <= other.Max.X && other.Min.X <= Max.X && Min.Y <= other.Max.Y && other.Min.Y <= Max.Y && Min.Z <= other.Max.Z && other.Min.Z <= Max.Z;

    public Bounds Include(Vector3 point) => new(Vector3.Min(Min, point), Vector3.Max(Max, point));
    public Bounds Include(in Bounds other) => new(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    /// <summary>Shortens a stretch of a ray to the part inside the box. False if no part is inside.</summary>
    public bool Cut(Vector3 from, Vector3 direction, ref float start, ref float end) =>
        Cut(from.X, direction.X, Min.X, Max.X, ref start, ref end)
        && Cut(from.Y, direction.Y, Min.Y, Max.Y, ref start, ref end)
        && Cut(from.Z, direction.Z, Min.Z, Max.Z, ref start, ref end);

    /// <summary>The bounds of this box after the matrix has moved and turned it.</summary>
    public Bounds Transform(in Matrix4x4 place)
    {
        var half = Size / 2;
        var center = Vector3.Transform(Center, place);
        var reach = new Vector3(
            MathF.Abs(place.M11) * half.X + MathF.Abs(place.M21) * half.Y + MathF.Abs(place.M31) * half.Z,
            MathF.Abs(place.M12) * half.X + MathF.Abs(place.M22) * half.Y + MathF.Abs(place.M32) * half.Z,
            MathF.Abs(place.M13) * half.X + MathF.Abs(place.M23) * half.Y + MathF.Abs(place.M33) * half.Z);
        return new Bounds(center - reach, center + reach);
    }

    private static bool Cut(float from, float pace, float min, float max, ref float start, ref float end)
    {
        if (pace == 0)
            return from >= min && from <= max;
        var (first, last) = ((min - from) / pace, (max - from) / pace);
        start = MathF.Max(start, MathF.Min(first, last));
        end = MathF.Min(end, MathF.Max(first, last));
        return start <= end;
    }
}
