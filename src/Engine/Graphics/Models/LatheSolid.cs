using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A profile turned around the upright axis: vases, roofs, mushrooms.</summary>
public sealed class LatheSolid : Solid
{
    /// <summary>Radius and height of each ring, from the bottom up. One that ends where it began makes a hoop.</summary>
    [field: Authored(IsMain = true)] public List<Vector2> Profile { get; private set; } = [];
    [field: Authored] public int Sides { get; private set; } = 8;

    internal override SolidShape Build(Random random) => Turn(Profile, Sides);

    internal static SolidShape Turn(IReadOnlyList<Vector2> profile, int sides)
    {
        var shape = new SolidShape();
        sides = Math.Max(sides, 3);
        var isHoop = profile.Count > 3 && profile[0] == profile[^1];
        int[]? below = null;
        foreach (var (radius, height) in profile.Select(point => (point.X, point.Y)))
        {
            var ring = shape.AddRing(sides, radius <= 0, side =>
            {
                var (sin, cos) = MathF.SinCos((side + 0.5f) / sides * -MathF.Tau);
                return new Vector3(cos * radius, height, sin * radius);
            });
            if (below is not null)
                shape.Join(below, ring);
            else if (!isHoop)
                shape.AddFace([.. ring.Reverse()]);
            below = ring;
        }
        if (!isHoop)
            shape.AddFace(below);
        return shape;
    }
}
