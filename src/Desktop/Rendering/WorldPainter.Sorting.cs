using System.Numerics;
using System.Runtime.InteropServices;

namespace Tidemark.Desktop.Rendering;

// Sorts the things in a picture into the passes that draw them.
internal sealed partial class WorldPainter
{
    private const float WaterReach = 0.3f;          // metres above the sea; a thing that reaches lower may look wet

    private void Collect(CameraPicture picture, float between, in Matrix4x4 place)
    {
        _instances.Clear();
        _joints.Clear();
        _seeThrough.Clear();
        _own.Clear();
        foreach (var pass in _passes)
            pass.Clear();
        _solids.LooksDown = _marking.LooksDown = _outlined.LooksDown = _marked.LooksDown = _hidden.LooksDown = LooksDown(place, picture.Projection);
        _meshes.Begin(picture, between);
        var wetUpTo = picture is { Level.HasSea: true, Ground.Sea: var sea } ? sea + WaterReach : float.NegativeInfinity;
        var eye = place.Translation;
        _solids.Viewer = _marking.Viewer = picture.Projection.M44 == 1 ? new Vector4(-place.M31, -place.M32, -place.M33, 0) : new Vector4(eye, 1);
        // Only the window shows figures through what hides them.
        var mayBeHidden = picture.Target is null && MayBeHidden(CollectionsMarshal.AsSpan(picture.Meshes), eye);
        foreach (var mesh in CollectionsMarshal.AsSpan(picture.Meshes))
        {
            var marksItself = MarksItself(mesh);
            for (var slot = 0; slot < mesh.Slots.Count; slot++)
                Add(mesh, slot, eye, mesh.Bounds.Min.Y < wetUpTo, marksItself);
            if (mesh.ShinesThrough && mayBeHidden)
                AddHidden(mesh);
        }
        foreach (var swarm in CollectionsMarshal.AsSpan(picture.Swarms))
        {
            if (swarm.Mesh is not null)
                AddSwarm(swarm, between);
            else
                _seeThrough.Add(swarm, eye);
        }
        foreach (var sheet in CollectionsMarshal.AsSpan(picture.Sheets))
            _seeThrough.Add(sheet, eye);
        foreach (var ribbon in CollectionsMarshal.AsSpan(picture.Ribbons))
            _seeThrough.Add(ribbon, eye);
        foreach (var pass in _passes)
            pass.Pack();
    }

    /// <summary>Whether something may hide the hero or another figure that shines through things.</summary>
    private bool MayBeHidden(ReadOnlySpan<DrawnMesh> meshes, Vector3 eye)
    {
        Bounds? body = null;
        foreach (var mesh in meshes)
        {
            if (mesh is { ShinesThrough: true, Joints: not null })
                body = body is { } known ? known.Include(AtRest(mesh)) : AtRest(mesh);
        }
        if (body is null)
            return false;
        var way = new Sightline(body.Value, eye);
        _outlines.HidesFrom = way.Low;
        foreach (var mesh in meshes)
        {
            if (!mesh.ShinesThrough && way.IsCrossedBy(AtRest(mesh)) && (_meshes.Find(mesh.Mesh).Tiles is not { } tiles || tiles.Cross(way, mesh.Now)))
                return true;
        }
        return false;

        // These bounds leave out the room for a figure's movements.
        static Bounds AtRest(DrawnMesh mesh) => mesh.Mesh.Bounds.Transform(mesh.Now);
    }

    /// <summary>Whether a mesh with an outline can mark its pixels while it is drawn, so that the outline stays off them.</summary>
    private static bool MarksItself(DrawnMesh mesh)
    {
        var hasOutline = false;
        for (var i = 0; i < mesh.Slots.Count; i++)
        {
            var slot = mesh.Slots[i];
            if (slot.Material.Surface == Surface.Outline)
                hasOutline = true;
            else if (IsClear(slot) || NeedsOwnCall(slot))
                return false;
        }
        return hasOutline && mesh.Slots.Count > mesh.Mesh.Slots.Length;
    }

    private static bool IsClear(DrawnSlot slot) => slot.Material.Surface is Surface.Clear or Surface.Ghost || slot.MainColor.A < 1;
    private static bool NeedsOwnCall(DrawnSlot slot) => slot.Others is not null || !slot.Material.Values.IsEmpty;

    private void Add(DrawnMesh mesh, int number, Vector3 eye, bool isWet, bool marksItself)
    {
        var slot = mesh.Slots[number];
        if (slot.MainColor.A <= 0 || mesh.Mesh.Indices.Length == 0)
            return;
        var device = _meshes.Find(mesh.Mesh);
        // A thing may have more materials than its mesh has slots. Each further material covers the whole mesh.
        var part = Math.Min(number, device.Whole);
        var options = mesh.Joints is null ? ShaderOptions.None : ShaderOptions.Joints;
        if (slot.Material.Surface == Surface.Outline)
            (marksItself ? _marked : _outlined).Add(device, device.Whole, options, _meshes.Describe(mesh, slot));
        else if (IsClear(slot))
            _seeThrough.Add(mesh, eye, number);
        else if (NeedsOwnCall(slot))
            _own.Add((mesh, number, _singles.Add(mesh, number)));
        else if (device.IsGround)
            _grounds.Add(device, part, ShaderOptions.None, _meshes.Describe(mesh, slot));
        else
            (marksItself ? _marking : _solids).Add(device, part, isWet ? options | ShaderOptions.Water : options, _meshes.Describe(mesh, slot));
    }

    private void AddHidden(DrawnMesh mesh)
    {
        if (mesh.Slots[0].MainColor.A <= 0)
            return;
        var (device, copy) = (_meshes.Find(mesh.Mesh), _meshes.Describe(mesh, mesh.Slots[0]));
        var options = mesh.Joints is null ? ShaderOptions.None : ShaderOptions.Joints;
        _hidden.Add(device, device.Whole, options, copy);
        _ghosts.Add(device, device.Whole, options, copy);
    }

    private void AddSwarm(DrawnSwarm swarm, float between)
    {
        var device = _meshes.Find(swarm.Mesh!);
        var glow = swarm.Material is null ? 0 : swarm.Material.Surface == Surface.Flat ? 1 : swarm.Material.Glow;
        foreach (ref readonly var member in swarm.Members)
        {
            var place = Matrix4x4.CreateScale(member.Size) * Matrix4x4.CreateFromQuaternion(member.Turn);
            place.Translation = member.Position - member.Step * (1 - between);
            var copy = new MeshInstance { Tint = member.Color with { A = 255 }, Surface = new Color(glow, 0, 0) };
            copy.Place(place);
            _solids.Add(device, 0, ShaderOptions.None, copy);
        }
    }

    /// <summary>Whether a camera with perspective looks down so steeply that it sees no undersides.</summary>
    private static bool LooksDown(in Matrix4x4 place, in Matrix4x4 projection)
    {
        if (projection.M44 != 0)
            return false;
        for (var corner = 0; corner < 4; corner++)
        {
            var ahead = new Vector3(((corner & 1) * 2 - 1) / projection.M11, ((corner & 2) - 1) / projection.M22, 1);
            if (Vector3.Normalize(Vector3.TransformNormal(ahead, place)).Y > -MeshInstance.LeastFall)
                return false;
        }
        return true;
    }
}
