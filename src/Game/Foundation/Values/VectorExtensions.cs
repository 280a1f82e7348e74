using System.Numerics;

namespace Tidemark.Game;

public static partial class VectorExtensions
{
    /// <summary>The point between a and b that is nearest to this one.</summary>
    public static Vector3 ClosestPointOnLine(this Vector3 point, Vector3 a, Vector3 b) => Vectors.ClosestOnLine(point, a, b);
}
