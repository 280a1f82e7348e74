using System.Numerics;

namespace Tidemark.Desktop.Rendering;

/// <summary>Divides a wide mesh, such as the ground of an island, into squares. Squares out of sight need not be drawn.</summary>
internal sealed class MeshTiles
{
    private const float Side = 6;
    private const int FewestTriangles = 600;
    private const float Room = 0.2f;                // metres by which the wind may move a thing over the edge of its square

    private readonly List<(MeshSlot Part, Bounds Bounds)> _tiles = [];

    /// <param name="order">The corners of the mesh's triangles, after <see cref="Sort"/>.</param>
    private MeshTiles(Mesh mesh, ReadOnlySpan<uint> order)
    {
        for (var (start, i) = (0, 0); i < order.Length; i = start)
        {
            var key = SquareOf(mesh, order[i..]);
            var bounds = new Bounds(mesh.Vertices[order[i]].Position, mesh.Vertices[order[i]].Position);
            for (; start < order.Length && SquareOf(mesh, order[start..]) == key; start += 3)
            {
                for (var corner = start; corner < start + 3; corner++)
                    bounds = bounds.Include(mesh.Vertices[order[corner]].Position);
            }
            _tiles.Add((new MeshSlot(i, start - i), new Bounds(bounds.Min - new Vector3(Room), bounds.Max + new Vector3(Room))));
        }
    }

    /// <summary>Divides a mesh into squares, if that is worth it.</summary>
    /// <param name="order">The corners of the mesh's triangles, after <see cref="Sort"/>.</param>
    public static MeshTiles? Of(Mesh mesh, ReadOnlySpan<uint> order) => IsWide(mesh) ? new MeshTiles(mesh, order) : null;

    /// <summary>Puts the triangles of a wide mesh in order, so that triangles in the same square follow each other.</summary>
    public static void Sort(Mesh mesh, Span<uint> triangles)
    {
        if (!IsWide(mesh))
            return;
        var old = triangles.ToArray();
        var order = new ((int, int) Square, int Start)[old.Length / 3];
        for (var i = 0; i < order.Length; i++)
            order[i] = (SquareOf(mesh, old.AsSpan(i * 3)), i * 3);
        Array.Sort(order);
        for (var i = 0; i < order.Length; i++)
            old.AsSpan(order[i].Start, 3).CopyTo(triangles[(i * 3)..]);
    }

    /// <summary>Adds the parts of a slot that are in sight.</summary>
    /// <param name="place">The matrix from the mesh into the world.</param>
    /// <param name="rise">Metres by which the mesh may stand higher while the land rises.</param>
    public void Find(MeshSlot slot, in Matrix4x4 place, float rise, Func<Bounds, bool> sees, List<MeshSlot> parts)
    {
        foreach (var (part, bounds) in _tiles)
        {
            // The slot may end in the middle of a square.
            var (start, end) = (Math.Max(part.Start, slot.Start), Math.Min(part.Start + part.Count, slot.Start + slot.Count));
            if (start >= end || !sees(Raise(bounds.Transform(place), rise)))
                continue;
            if (parts.Count > 0 && parts[^1] is var last && last.Start + last.Count == start)
                parts[^1] = new MeshSlot(last.Start, end - last.Start);
            else
                parts.Add(new MeshSlot(start, end - start));
        }
    }

    /// <summary>Whether one of the squares may hide the hero or another figure, see <see cref="Sightline"/>.</summary>
    /// <param name="place">The matrix from the mesh into the world.</param>
    public bool Cross(in Sightline way, in Matrix4x4 place)
    {
        foreach (var (_, bounds) in _tiles)
        {
            if (way.IsCrossedBy(bounds.Transform(place)))
                return true;
        }
        return false;
    }

    private static Bounds Raise(in Bounds bounds, float rise) => bounds with { Max = bounds.Max + rise * Vector3.UnitY };

    private static bool IsWide(Mesh mesh) =>
        mesh.Slots.Length == 1 && mesh.Joints.Length == 1 && mesh.Indices.Length >= FewestTriangles * 3 && MathF.Max(mesh.Bounds.Size.X, mesh.Bounds.Size.Z) > 2 * Side;

    private static (int Row, int Column) SquareOf(Mesh mesh, ReadOnlySpan<uint> triangle)
    {
        var middle = (mesh.Vertices[triangle[0]].Position + mesh.Vertices[triangle[1]].Position + mesh.Vertices[triangle[2]].Position) / 3;
        return ((int)MathF.Floor(middle.Z / Side), (int)MathF.Floor(middle.X / Side));
    }
}
