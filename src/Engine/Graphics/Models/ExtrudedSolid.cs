using System.Numerics;

namespace Tidemark.Engine;

/// <summary>An outline in the x-y plane made thick along z, with an optional chamfer on both rims.</summary>
public sealed class ExtrudedSolid : Solid
{
    /// <summary>The corners in order, either way round. The outline may bend inward, but must not cross itself.</summary>
    [field: Authored(IsMain = true)] public List<Vector2> Outline { get; private set; } = [];
    [field: Authored] public float Depth { get; private set; } = 1;
    [field: Authored] public float Bevel { get; private set; }

    internal override SolidShape Build(Random random)
    {
        var shape = new SolidShape();
        if (Outline.Count < 3)
            return shape;
        Vector2[] outline = [.. Outline];
        if (SignedArea(outline) < 0)
            Array.Reverse(outline);
        var half = Depth / 2;
        var inner = Bevel > 0 ? Inset(outline, Bevel) : outline;
        (Vector2[] Outline, float Depth)[] slices = Bevel > 0
            ? [(inner, -half), (outline, Bevel - half), (outline, half - Bevel), (inner, half)]
            : [(outline, -half), (outline, half)];
        shape.AddWall([.. slices.Select(slice => shape.AddRing(outline.Length, isPoint: false, corner => new Vector3(slice.Outline[corner], slice.Depth)))]);
        return shape;
    }

    /// <summary>Positive when the outline runs counterclockwise.</summary>
    private static float SignedArea(Vector2[] outline)
    {
        var area = 0f;
        for (var i = 0; i < outline.Length; i++)
        {
            Vector2 a = outline[i], b = outline[(i + 1) % outline.Length];
            area += a.X * b.Y - b.X * a.Y;
        }
        return area / 2;
    }

    private static Vector2[] Inset(Vector2[] outline, float distance)
    {
        var result = new Vector2[outline.Length];
        for (var i = 0; i < outline.Length; i++)
        {
            var before = Vectors.Direction(outline[i] - outline[(i + outline.Length - 1) % outline.Length]);
            var after = Vectors.Direction(outline[(i + 1) % outline.Length] - outline[i]);
            Vector2 n1 = new(-before.Y, before.X), n2 = new(-after.Y, after.X);
            // Without the lower limit a sharp corner would run far inside.
            result[i] = outline[i] + (n1 + n2) * (distance / MathF.Max(0.3f, 1 + Vector2.Dot(n1, n2)));
        }
        return result;
    }
}
