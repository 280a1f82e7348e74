using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Where a ray hits something.</summary>
/// <param name="Normal">Away from the surface, with length 1.</param>
/// <param name="Collider">Null if the ground was hit.</param>
public readonly record struct RayHit(Vector3 Point, Vector3 Normal, float Distance, Collider? Collider);
