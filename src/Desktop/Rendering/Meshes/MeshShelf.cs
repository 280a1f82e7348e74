using Silk.NET.OpenGL;

namespace Tidemark.Desktop.Rendering;

/// <summary>Keeps meshes on the graphics card, and describes how each is drawn in the present picture.</summary>
internal sealed class MeshShelf(GL gl, Graveyard graveyard, JointBuffer joints)
{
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
            mesh.DeviceCopy = copy = new DeviceMesh(this, mesh, mesh.DeviceCopy as MeshDraft ?? MeshDraft.Of(mesh, hasHull: false));
        return copy;
    }

    public DeviceShape MakeShape(MeshVertex[] vertices, uint[] indices) => new(gl, graveyard, vertices, indices);

    public MeshInstance Describe(DrawnMesh mesh, DrawnSlot slot)
    {
        var place = mesh.At(_between, _tick);
        if (mesh.RisesWithWave)
            place.M42 -= GroundWave.Depth;
        var copy = new MeshInstance
        {
            Tint = slot.MainColor,
            Flash = slot.ColorToLerp.WithAlpha(slot.LerpValue),
            Surface = new Color(slot.Material.Surface == Surface.Flat ? 1 : slot.Material.Glow, slot.Material.Width, slot.Material.IsMetal ? 1 : 0, !mesh.RisesWithWave ? 1 : mesh.HasCrest ? 0 : 0.3f),
            Own = mesh.Joints is null ? place.M41 * 0.7f + place.M43 * 0.5f : FindJoints(mesh),
        };
        copy.Place(place);
        return copy;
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
