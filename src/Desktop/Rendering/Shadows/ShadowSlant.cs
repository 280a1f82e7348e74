using System.Numerics;

namespace Tidemark.Desktop.Rendering;

/// <summary>Where the sun casts the shadows of things.</summary>
/// <param name="Shift">How far a shadow falls to the west and to the south for each metre of height.</param>
internal readonly record struct ShadowSlant(Vector2 Shift)
{
    /// <summary>Metres from the camera up to which there are shadows.</summary>
    public const float Farthest = 90;

    private const float HighestGround = 5;          // metres; shadows are looked for only on ground up to this height
    private const float LowestGround = -1;
    private const float LowestSun = 0.2f;

    public static ShadowSlant From(Vector3 sun) => new(new Vector2(sun.X, sun.Z) / MathF.Max(sun.Y, LowestSun));

    /// <summary>The ground that a shadow covers.</summary>
    public Rect Cast(in Bounds bounds)
    {
        var (low, high) = (bounds.Min.Y * Shift, bounds.Max.Y * Shift);
        return new Rect(new Vector2(bounds.Min.X, bounds.Min.Z) - Vector2.Max(low, high), new Vector2(bounds.Max.X, bounds.Max.Z) - Vector2.Min(low, high));
    }

    /// <summary>Whether a camera may see the shadow of a thing.</summary>
    public bool FallsInto(in Frustum sight, in Bounds bounds)
    {
        var fall = MathF.Max(bounds.Max.Y - LowestGround, 0);
        return sight.Sees(bounds, way: -fall * new Vector3(Shift.X, 1, Shift.Y));
    }

    /// <summary>The ground whose shadows a camera sees.</summary>
    /// <param name="place">The matrix from the camera's space into the world.</param>
    public Rect See(in Matrix4x4 place, in Matrix4x4 projection)
    {
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        var isFlat = projection.M44 == 1;
        for (var corner = 0; corner < 4; corner++)
        {
            var ahead = new Vector3(((corner & 1) * 2 - 1) / projection.M11, ((corner & 2) - 1) / projection.M22, 1);
            var from = isFlat ? Vector3.Transform(ahead with { Z = 0 }, place) : place.Translation;
            var direction = Vector3.TransformNormal(isFlat ? Vector3.UnitZ : ahead, place);
            foreach (var height in (ReadOnlySpan<float>)[LowestGround, HighestGround])
            {
                var length = direction.Y < -0.001f ? Math.Clamp((height - from.Y) / direction.Y, 0, Farthest) : Farthest;
                var point = from + direction * length;
                var ground = new Vector2(point.X, point.Z) - height * Shift;
                (min, max) = (Vector2.Min(min, ground), Vector2.Max(max, ground));
            }
        }
        return new Rect(min, max);
    }
}
