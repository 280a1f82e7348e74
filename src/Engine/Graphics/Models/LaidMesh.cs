using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A copy of a mesh whose low parts lie on the ground below them, as dashes on a beach that slopes. What is higher stays.</summary>
internal static class LaidMesh
{
    private const float Low = 0.15f;                // metres, like the next
    private const float Deepest = 0.6f;             // below lies the sea
    private const float Highest = 0.3f;             // grass beside the sand; above stands a bank
    private const float Edge = 0.2f;                // so near to a step it lies on top
    private const float Flat = 0.02f;

    /// <param name="place">Where it stands upright.</param>
    /// <returns>The mesh itself where the ground is flat, as equal ones are drawn together.</returns>
    public static Mesh Make(Mesh mesh, in Matrix4x4 place, ISolidGround ground)
    {
        var (vertices, isFlat) = ((MeshVertex[])mesh.Vertices.Clone(), true);
        foreach (ref var vertex in vertices.AsSpan())
        {
            if (vertex.Position.Y > Low)
                continue;
            var corner = Vector3.Transform(vertex.Position, place);
            var height = MathF.Max(
                MathF.Max(ground.SurfaceAt(corner.X - Edge, corner.Z), ground.SurfaceAt(corner.X + Edge, corner.Z)),
                MathF.Max(ground.SurfaceAt(corner.X, corner.Z - Edge), ground.SurfaceAt(corner.X, corner.Z + Edge)));
            var rise = MathF.Max(height - place.M42, -Deepest);
            if (rise > Highest)
                rise = 0;
            vertex.Position.Y += rise;
            isFlat &= MathF.Abs(rise) < Flat;
        }
        return isFlat ? mesh : new Mesh(mesh.Name, vertices, mesh.Indices, mesh.Slots, mesh.Joints, mesh.Shadow);
    }
}
