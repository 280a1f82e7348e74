using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Tidemark.Desktop.Rendering;

/// <summary>Finds the device's copy of a mesh, and says where and how a mesh in the world is drawn in this picture.</summary>
internal sealed class MeshShelf(GL gl, Graveyard graveyard, JointBuffer joints)
{
    private const float FlatGround = 0.9f;          // how far its normal points up at least

    private readonly MeshHull _hull = new();
    private readonly List<uint> _order = [];
    private float _between;
    private long _tick;
    private long _pictures;

    public void Begin(CameraPicture picture, float between)
    {
        (_between, _tick) = (between, picture.Tick);
        _pictures++;
    }

    public DeviceMesh Find(Mesh mesh)
    {
        if (mesh.DeviceCopy is not DeviceMesh copy)
            mesh.DeviceCopy = copy = new DeviceMesh(this, mesh);
        return copy;
    }

    /// <param name="fromAbove">The triangles that can be seen from above.</param>
    /// <param name="tiles">The squares of a wide mesh. They hold for its hull too.</param>
    public DeviceShape MakeSurface(Mesh mesh, out MeshSlot fromAbove, out MeshTiles? tiles)
    {
        var order = PutUndersidesLast(mesh, out fromAbove);
        tiles = MeshTiles.Of(mesh, order);
        return new DeviceShape(gl, graveyard, mesh.Vertices, order);
    }

    public DeviceShape MakeHull(Mesh mesh)
    {
        _hull.Wrap(mesh.Vertices, PutUndersidesLast(mesh, out _));
        return new DeviceShape(gl, graveyard, _hull.Vertices, _hull.Indices);
    }

    public MeshInstance Describe(DrawnMesh mesh, DrawnSlot slot)
    {
        var place = mesh.At(_between, _tick);
        if (mesh.RisesWithWave)
            place.M42 -= GroundWave.Depth;
        var copy = new MeshInstance
        {
            Tint = slot.MainColor,
            Flash = slot.ColorToLerp.WithAlpha(slot.LerpValue),
            Surface = new Color(slot.Material.Surface == Surface.Flat ? 1 : slot.Material.Glow, slot.Material.Width, slot.Material.IsMetal ? 1 : 0, mesh.RisesWithWave ? 0 : 1),
            Own = mesh.Joints is null ? place.M41 * 0.7f + place.M43 * 0.5f : FindJoints(mesh),
        };
        copy.Place(place);
        return copy;
    }

    /// <summary>
    /// Sorts the triangles so that those which nobody can see from above can be left out at the end. The ground has none; there it is
    /// the flat ones, which the sun can do without, since the sides cast the same shadows. Several slots stay as they are.
    /// </summary>
    private ReadOnlySpan<uint> PutUndersidesLast(Mesh mesh, out MeshSlot others)
    {
        others = new MeshSlot(0, mesh.Indices.Length);
        if (mesh.Slots.Length > 1)
            return mesh.Indices;
        CollectionsMarshal.SetCount(_order, mesh.Indices.Length);
        var sorted = CollectionsMarshal.AsSpan(_order);
        var (first, last) = (0, sorted.Length);
        for (var i = 0; i + 2 < sorted.Length; i += 3)
        {
            var corner = mesh.Vertices[mesh.Indices[i]];
            var isLast = corner.Ground > 0 ? corner.Normal.Y > FlatGround : corner.Normal.Y < MeshInstance.Underside;
            var at = isLast ? last -= 3 : (first += 3) - 3;
            mesh.Indices.AsSpan(i, 3).CopyTo(sorted[at..]);
        }
        others = new MeshSlot(0, first);
        MeshTiles.Sort(mesh, sorted[..first]);
        MeshTiles.Sort(mesh, sorted[first..]);
        return sorted;
    }

    private int FindJoints(DrawnMesh mesh)
    {
        var known = KnownMesh.Of(mesh);
        if (known.PosedIn == _pictures)
            return known.JointStart;
        known.PosedIn = _pictures;
        return known.JointStart = joints.Add(mesh, _between, _tick);
    }
}
