using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A box with an optional chamfer on all edges and a narrower or wider top.</summary>
public sealed class BoxSolid : Solid
{
    /// <summary>Width, height and depth.</summary>
    [field: Authored(IsMain = true)] public Vector3 Size { get; private set; } = Vector3.One;
    [field: Authored] public float Bevel { get; private set; }

    /// <summary>The size of the top as a share of the bottom, for x and z.</summary>
    [field: Authored] public Vector2 Taper { get; private set; } = Vector2.One;

    internal override SolidShape Build(Random random)
    {
        var shape = new SolidShape();
        var half = Size / 2;
        var bevel = MathF.Min(Bevel, 0.49f * MathF.Min(Size.X, MathF.Min(Size.Y, Size.Z)));
        if (bevel > 0)
            AddChamfered(shape, half, bevel);
        else
            AddPlain(shape, half);

        for (var i = 0; i < shape.Points.Count; i++)
        {
            var point = shape.Points[i] + new Vector3(0, half.Y, 0);
            var taper = Vector2.Lerp(Vector2.One, Taper, Size.Y > 0 ? point.Y / Size.Y : 0);
            shape.Points[i] = point * new Vector3(taper.X, 1, taper.Y);
        }
        return shape;
    }

    private static void AddPlain(SolidShape shape, Vector3 half)
    {
        for (var corner = 0; corner < 8; corner++)
            shape.Points.Add(Corner(corner) * half);
        for (var axis = 0; axis < 3; axis++)
        {
            AddOutward(shape, Side(axis, 0));
            AddOutward(shape, Side(axis, 1));
        }
    }

    private static void AddChamfered(SolidShape shape, Vector3 half, float bevel)
    {
        // Three points for each corner, one on each of the faces that meet there.
        for (var corner = 0; corner < 8; corner++)
        {
            for (var axis = 0; axis < 3; axis++)
            {
                var inner = half - new Vector3(bevel);
                inner[axis] = half[axis];
                shape.Points.Add(Corner(corner) * inner);
            }
        }
        for (var axis = 0; axis < 3; axis++)
        {
            AddOutward(shape, [.. Side(axis, 0).Select(corner => corner * 3 + axis)]);
            AddOutward(shape, [.. Side(axis, 1).Select(corner => corner * 3 + axis)]);
            int u = (axis + 1) % 3, v = (axis + 2) % 3;
            for (var edge = 0; edge < 4; edge++)
            {
                var from = ((edge & 1) << u) | ((edge >> 1) << v);
                var to = from | (1 << axis);
                AddOutward(shape, [from * 3 + u, from * 3 + v, to * 3 + v, to * 3 + u]);
            }
        }
        for (var corner = 0; corner < 8; corner++)
            AddOutward(shape, [corner * 3, corner * 3 + 1, corner * 3 + 2]);
    }

    /// <summary>Each bit of a corner's number says on which side of an axis the corner lies.</summary>
    private static Vector3 Corner(int bits) => new((bits & 1) * 2 - 1, ((bits >> 1) & 1) * 2 - 1, ((bits >> 2) & 1) * 2 - 1);

    private static int[] Side(int axis, int side)
    {
        int u = 1 << ((axis + 1) % 3), v = 1 << ((axis + 2) % 3), start = side << axis;
        return [start, start | u, start | u | v, start | v];
    }

    private static void AddOutward(SolidShape shape, int[] face)
    {
        Vector3 a = shape.Points[face[0]], b = shape.Points[face[1]], c = shape.Points[face[2]];
        if (Vector3.Dot(Vector3.Cross(b - a, c - a), a + b + c) < 0)
            Array.Reverse(face);
        shape.Faces.Add(face);
    }
}
