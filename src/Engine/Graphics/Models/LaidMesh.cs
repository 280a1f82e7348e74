using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A copy of a mesh whose low parts follow the ground below them, such as the painted frame of a pad on a sloping beach. Higher parts stay.</summary>
internal static class LaidMesh
{
    private const float Low = 0.15f;                // metres above the model's foot; higher corners do not follow the ground
    private const float Deepest = 0.6f;             // metres that a corner sinks at most; further down lies the sea
    private const float Highest = 0.3f;             // metres that a corner rises at most; it does not follow a higher bank
    private const float Radius = 0.2f;              // metres around a corner in which the highest ground counts
    private const float Flat = 0.02f;

    /// <param name="place">Where the mesh stands: upright, and not scaled in height.</param>
    /// <returns>The mesh itself where the ground is flat, since equal meshes are drawn together.</returns>
    public static Mesh Make(Mesh mesh, in Matrix4x4 place, ISolidGround ground)
    {
        var (vertices, isFlat) = ((MeshVertex[])mesh.Vertices.Clone(), true);
        foreach (ref var vertex in vertices.AsSpan())
        {
            if (vertex.Position.Y > Low)
                continue;
            var corner = Vector3.Transform(vertex.Position, place);
            var height = MathF.Max(
                MathF.Max(ground.SurfaceAt(corner.X - Radius, corner.Z), ground.SurfaceAt(corner.X + Radius, corner.Z)),
                MathF.Max(ground.SurfaceAt(corner.X, corner.Z - Radius), ground.SurfaceAt(corner.X, corner.Z + Radius)));
            var rise = MathF.Max(height - place.M42, -Deepest);
            if (rise > Highest)
                rise = 0;
            vertex.Position.Y += rise;
            isFlat &= MathF.Abs(rise) < Flat;
        }
        return isFlat ? mesh : new Mesh(mesh.Name, vertices, mesh.Indices, mesh.Slots, mesh.Joints, mesh.Shadow);
    }
}
