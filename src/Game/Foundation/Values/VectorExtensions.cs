using System.Numerics;

namespace Tidemark.Game;

/// <summary>Changes vectors, and does a little geometry.</summary>
public static partial class VectorExtensions
{
    /// <summary>The point of the line from a to b that is nearest, including both ends.</summary>
    public static Vector3 ClosestPointOnLine(this Vector3 point, Vector3 a, Vector3 b) => Vectors.ClosestOnLine(point, a, b);
}
