using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Where a ray hits something.</summary>
/// <param name="Normal">Away from the surface, with length 1.</param>
/// <param name="Collider">The collider that was hit; none for the ground.</param>
public readonly record struct RayHit(Vector3 Point, Vector3 Normal, float Distance, Collider? Collider);
