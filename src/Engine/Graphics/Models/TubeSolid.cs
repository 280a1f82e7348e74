using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A tube through points: trunks, ropes and, pressed flat, leaves and straps.</summary>
public sealed class TubeSolid : Solid
{
    private const float Thinnest = 0.0005f;

    [field: Authored(IsMain = true)] public List<Vector3> Points { get; private set; } = [];

    /// <summary>The radius of the whole tube, or several radii that are spread evenly over its points.</summary>
    [field: Authored] public List<float> Radius { get; private set; } = [0.1f];
    [field: Authored] public int Sides { get; private set; } = 6;

    /// <summary>The height of the tube's cross-section as a share of the width.</summary>
    [field: Authored] public float Flat { get; private set; } = 1;

    internal override SolidShape Build(Random random)
    {
        var shape = new SolidShape();
        if (Points.Count < 2)
            return shape;
        var first = Vectors.Direction(Points[1] - Points[0]);
        var side = Vectors.Direction(Vector3.Cross(MathF.Abs(first.Y) > 0.95f ? Vector3.UnitZ : Vector3.UnitY, first));
        var rings = new int[Points.Count][];
        for (var i = 0; i < Points.Count; i++)
        {
            var center = Points[i];
            var along = Vectors.Direction(Points[Math.Min(i + 1, Points.Count - 1)] - Points[Math.Max(i - 1, 0)]);
            // The side is carried along from ring to ring, so that the tube does not twist.
            side = Vectors.Direction(side - along * Vector3.Dot(side, along));
            Vector3 across = side, up = Vector3.Cross(along, side) * Flat;
            var radius = RadiusAt((float)i / (Points.Count - 1));
            rings[i] = shape.AddRing(Math.Max(Sides, 3), radius <= Thinnest, corner =>
            {
                var (sin, cos) = MathF.SinCos((float)corner / Math.Max(Sides, 3) * MathF.Tau);
                return center + (across * cos + up * sin) * MathF.Max(radius, 0);
            });
        }
        shape.AddWall(rings);
        return shape;
    }

    private float RadiusAt(float share)
    {
        var place = share * (Radius.Count - 1);
        var index = Math.Min((int)place, Radius.Count - 1);
        return Radius.Count == 0 ? 0 : float.Lerp(Radius[index], Radius[Math.Min(index + 1, Radius.Count - 1)], place - index);
    }
}
