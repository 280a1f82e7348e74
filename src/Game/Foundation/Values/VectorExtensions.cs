using System.Numerics;

namespace Tidemark.Game;

/// <summary>Changes vectors, and does a little geometry.</summary>
public static partial class VectorExtensions
{
    /// <summary>The point on the line from a to b that is nearest to this one. It may be one of the two ends.</summary>
    public static Vector3 ClosestPointOnLine(this Vector3 point, Vector3 a, Vector3 b) => Vectors.ClosestOnLine(point, a, b);
}
