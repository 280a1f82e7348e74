using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace Tidemark.Engine.Tests.Animation;

/// <summary>Treats two places as equal if they lie within a distance in metres.</summary>
internal sealed class Near(float distance) : IEqualityComparer<Vector3>
{
    public bool Equals(Vector3 x, Vector3 y) => Vector3.Distance(x, y) <= distance;
    public int GetHashCode([DisallowNull] Vector3 obj) => 0;
}
