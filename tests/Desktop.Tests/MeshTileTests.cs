using System.Numerics;
using Tidemark.Desktop.Rendering;

namespace Tidemark.Desktop.Tests;

public sealed class MeshTileTests
{
    private const int Side = 40;

    [Fact]
    public void OfWideGroundOnlyWhatIsInSightIsDrawn()
    {
        var mesh = MakeGround();
        var order = mesh.Indices.ToArray();
        MeshTiles.Sort(mesh, order);
        Assert.Equal(mesh.Indices.Order(), order.Order());

        var parts = new List<MeshSlot>();
        MeshTiles.Of(mesh, order)!.Find(mesh.Slots[0], Matrix4x4.CreateTranslation(100, 0, 0), 0, bounds => bounds.Min.X < 110, parts);

        var seen = parts.SelectMany(part => order[part.Start..(part.Start + part.Count)]).ToHashSet();
        Assert.All(mesh.Indices.Where(corner => mesh.Vertices[corner].Position.X < 10), corner => Assert.Contains(corner, seen));
        Assert.DoesNotContain(seen, corner => mesh.Vertices[corner].Position.X > 20);
    }

    /// <summary>A wide thing would have a hole if its only underside lay in the last square.</summary>
    [Fact]
    public void SeenFromAboveNoSquareLosesItsTop()
    {
        var mesh = MakeGround();
        mesh.Vertices[^3].Normal = -Vector3.UnitY;
        var draft = MeshDraft.Of(mesh, hasHull: false);
        Assert.Equal(mesh.Indices.Length - 3, draft.FromAbove.Count);

        var parts = new List<MeshSlot>();
        draft.Tiles!.Find(draft.FromAbove, Matrix4x4.Identity, 0, _ => true, parts);
        Assert.Equal([draft.FromAbove], parts);
    }

    /// <summary>A flat square mesh with one triangle on each square metre.</summary>
    private static Mesh MakeGround()
    {
        var vertices = new List<MeshVertex>();
        for (var i = 0; i < Side * Side; i++)
        {
            var corner = new Vector3(i % Side, 0, i / Side);
            foreach (var way in (ReadOnlySpan<Vector3>)[Vector3.Zero, Vector3.UnitZ, Vector3.UnitX])
                vertices.Add(new MeshVertex { Position = corner + way, Normal = Vector3.UnitY });
        }
        return new Mesh("Ground", [.. vertices], [.. Enumerable.Range(0, vertices.Count).Select(i => (uint)i)]);
    }
}
