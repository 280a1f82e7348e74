namespace Tidemark.Desktop.Rendering;

/// <summary>A mesh that has been made ready for the graphics card, which any thread can do.</summary>
/// <param name="Order">The corners of the mesh's triangles, sorted by <see cref="PutUndersidesLast"/>.</param>
/// <param name="FromAbove">The triangles that are drawn when the camera or the sun looks down on the mesh. For the ground, this part is used only to draw its shadow.</param>
/// <param name="Tiles">The squares of a wide mesh; null for other meshes.</param>
internal sealed record MeshDraft(uint[] Order, MeshSlot FromAbove, MeshTiles? Tiles)
{
    private const float FlatGround = 0.9f;          // the normal of a flat triangle points up at least this much; 1 is straight up

    /// <summary>The bare shape for shadows and outlines; null if it is not needed yet.</summary>
    public MeshHull? Hull { get; private init; }

    public static MeshDraft Of(Mesh mesh, bool hasHull)
    {
        var order = PutUndersidesLast(mesh, out var fromAbove);
        return new MeshDraft(order, fromAbove, MeshTiles.Of(mesh, order)) { Hull = hasHull ? new MeshHull(mesh.Vertices, order, mesh.Shadow) : null };
    }

    /// <summary>
    /// Sorts the triangles of a mesh with a single slot. Undersides come last, so that they can be left out when the mesh is seen from above. In the mesh of
    /// the ground, the flat triangles come last instead, so that they can be left out of its shadow.
    /// </summary>
    private static uint[] PutUndersidesLast(Mesh mesh, out MeshSlot fromAbove)
    {
        fromAbove = new MeshSlot(0, mesh.Indices.Length);
        if (mesh.Slots.Length > 1)
            return mesh.Indices;
        var sorted = new uint[mesh.Indices.Length];
        var (first, last) = (0, sorted.Length);
        for (var i = 0; i + 2 < sorted.Length; i += 3)
        {
            var corner = mesh.Vertices[mesh.Indices[i]];
            var isLast = corner.Ground > 0 ? corner.Normal.Y > FlatGround : corner.Normal.Y < MeshInstance.Underside;
            var at = isLast ? last -= 3 : (first += 3) - 3;
            mesh.Indices.AsSpan(i, 3).CopyTo(sorted.AsSpan(at));
        }
        fromAbove = new MeshSlot(0, first);
        MeshTiles.Sort(mesh, sorted.AsSpan(0, first));
        MeshTiles.Sort(mesh, sorted.AsSpan(first));
        return sorted;
    }
}
