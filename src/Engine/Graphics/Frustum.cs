using System.Numerics;

namespace Tidemark.Engine;

/// <summary>The part of the world that a camera sees.</summary>
public readonly struct Frustum
{
    private readonly Vector4 _left, _right, _bottom, _top, _far;

    /// <param name="view">From the world to the picture.</param>
    public Frustum(in Matrix4x4 view)
    {
        var w = new Vector4(view.M14, view.M24, view.M34, view.M44);
        var x = new Vector4(view.M11, view.M21, view.M31, view.M41);
        var y = new Vector4(view.M12, view.M22, view.M32, view.M42);
        (_left, _right, _bottom, _top) = (w + x, w - x, w + y, w - y);
        _far = w - new Vector4(view.M13, view.M23, view.M33, view.M43);
    }

    public bool Sees(in Bounds bounds)
    {
        var center = new Vector4(bounds.Center, 1);
        var half = bounds.Size / 2;
        return Reaches(_left, center, half) && Reaches(_right, center, half) && Reaches(_bottom, center, half) && Reaches(_top, center, half) && Reaches(_far, center, half);
    }

    /// <summary>Whether something may come into sight while it moves along a straight way.</summary>
    public bool Sees(in Bounds bounds, Vector3 way)
    {
        var (center, half) = (new Vector4(bounds.Center, 1), bounds.Size / 2);
        foreach (var plane in (ReadOnlySpan<Vector4>)[_left, _right, _bottom, _top, _far])
        {
            if (!Reaches(plane, center, half) && !Reaches(plane, center + new Vector4(way, 0), half))
                return false;
        }
        return true;
    }

    private static bool Reaches(Vector4 plane, Vector4 center, Vector3 half) =>
        Vector4.Dot(plane, center) + Vector3.Dot(Vector3.Abs(new Vector3(plane.X, plane.Y, plane.Z)), half) > 0;
}
