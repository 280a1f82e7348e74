using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A profile turned around the upright axis: vases, roofs, mushrooms.</summary>
public sealed class LatheSolid : Solid
{
    /// <summary>Radius and height of each ring, from the bottom up. A profile that ends where it began makes a hoop.</summary>
    [field: Authored(IsMain = true)] public List<Vector2> Profile { get; private set; } = [];
    [field: Authored] public int Sides { get; private set; } = 8;

    internal override SolidShape Build(Random random) => Turn(Profile, Sides);

    internal static SolidShape Turn(IReadOnlyList<Vector2> profile, int sides)
    {
        var shape = new SolidShape();
        sides = Math.Max(sides, 3);
        var rings = profile.Select(point => shape.AddRing(sides, point.X <= 0, side =>
        {
            var (sin, cos) = MathF.SinCos((side + 0.5f) / sides * -MathF.Tau);
            return new Vector3(cos * point.X, point.Y, sin * point.X);
        })).ToArray();
        var isHoop = profile.Count > 3 && profile[0] == profile[^1];
        shape.AddWall(rings, hasEnds: !isHoop);
        return shape;
    }
}
