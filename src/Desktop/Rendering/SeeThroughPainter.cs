using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Tidemark.Desktop.Rendering;

/// <summary>Draws see-through things from back to front, and then the canvases that stand in the world.</summary>
internal sealed class SeeThroughPainter(GL gl, SingleMeshes meshes, SheetPainter sheets)
{
    private readonly List<SeeThrough> _items = [];

    /// <summary>For each item, its place in the buffer of the meshes or of the sheets. Three more marks follow: the ends of the flat items, of the canvases, and of the canvases on top.</summary>
    private readonly List<int> _marks = [];

    private readonly List<(DrawnCanvas Canvas, float Distance)> _onTop = [];

    public void Clear() => _items.Clear();

    /// <param name="slot">For a mesh, the number of its see-through material.</param>
    public void Add(DrawnItem item, Vector3 eye, int slot = 0) => _items.Add(new SeeThrough(item, slot, Vector3.DistanceSquared(item.Bounds.Center, eye)));

    /// <summary>Sorts the things and fills the sheet painter, which must be sent before <see cref="Draw"/> is called.</summary>
    /// <param name="place">The matrix from the camera's space into the world.</param>
    public void Build(CameraPicture picture, float between, in Matrix4x4 place)
    {
        _items.Sort(SeeThrough.BackToFront);
        for (var (start, end) = (0, 0); start < _items.Count; start = end)
        {
            end = FindEnd(start);
            if (end > start + 2)
                CollectionsMarshal.AsSpan(_items)[start..end].Sort(SeeThrough.ByMesh);
        }
        sheets.Clear();
        _marks.Clear();
        foreach (var (item, slot, _) in CollectionsMarshal.AsSpan(_items))
        {
            _marks.Add(item is DrawnMesh mesh ? meshes.Add(mesh, slot) : sheets.Mark());
            if (item is DrawnSheet sheet)
                sheets.Add(sheet, sheet.At(between, picture.Tick));
            else if (item is DrawnRibbon ribbon)
                sheets.AddRibbon(ribbon, place.Translation);
            else if (item is DrawnSwarm swarm)
                AddSpots(swarm, between, place);
        }
        _marks.Add(sheets.Mark());
        _onTop.Clear();
        foreach (var canvas in CollectionsMarshal.AsSpan(picture.Canvases))
        {
            if (canvas is { IsInWorld: true, IsOnTop: true })
                _onTop.Add((canvas, Vector3.DistanceSquared(canvas.At(between, picture.Tick).Translation, place.Translation)));
            else if (canvas.IsInWorld)
                Add(canvas, picture, between);
        }
        _marks.Add(sheets.Mark());
        // Canvases on top are drawn without depth, so the nearest comes last.
        _onTop.Sort(static (a, b) => b.Distance.CompareTo(a.Distance));
        foreach (var (canvas, _) in CollectionsMarshal.AsSpan(_onTop))
            Add(canvas, picture, between);
        _marks.Add(sheets.Mark());
    }

    /// <param name="view">The matrix from the world to the picture.</param>
    /// <param name="common">Options that hold for the whole picture.</param>
    public void Draw(in Matrix4x4 view, ShaderOptions common)
    {
        for (var i = 0; i < _items.Count;)
        {
            var end = FindEnd(i);
            if (_items[i].Item is DrawnMesh)
            {
                DrawMeshes(i, end, common);
            }
            else
            {
                while (end < _items.Count && _items[end].Item is not DrawnMesh)
                    end++;
                sheets.Draw(_marks[i], FindFlatEnd(end), view);
            }
            i = end;
        }
        sheets.Draw(_marks[^3], _marks[^2], view);
        gl.Disable(EnableCap.DepthTest);
        sheets.Draw(_marks[^2], _marks[^1], view);
        gl.Enable(EnableCap.DepthTest);
    }

    /// <summary>Finds the end of the parts that are drawn together as one thing.</summary>
    private int FindEnd(int start)
    {
        var end = start + 1;
        while (end < _items.Count && _items[end].BelongsTo(_items[start]))
            end++;
        return end;
    }

    private void Add(DrawnCanvas canvas, CameraPicture picture, float between)
    {
        var stand = canvas.At(between, picture.Tick);
        foreach (var sheet in CollectionsMarshal.AsSpan(canvas.Sheets))
            sheets.Add(sheet, sheet.At(between, picture.Tick), stand);
    }

    private void AddSpots(DrawnSwarm swarm, float between, in Matrix4x4 place)
    {
        var (right, up) = (new Vector3(place.M11, place.M12, place.M13), new Vector3(place.M21, place.M22, place.M23));
        foreach (ref readonly var member in swarm.Members)
            sheets.AddSpot(member.Position - member.Step * (1 - between), right, up, member.Size / 2, member.Color);
    }

    /// <summary>Finds where the flat items before this one end in their buffer. Meshes are in another buffer, so the next flat item begins at the same place.</summary>
    private int FindFlatEnd(int item)
    {
        while (item < _items.Count && _items[item].Item is DrawnMesh)
            item++;
        return _marks[item];
    }

    /// <summary>Draws first the depths, then the colours of the nearest faces, so that nothing inside shines through.</summary>
    private void DrawMeshes(int from, int to, ShaderOptions common)
    {
        var isGhost = _items[from] is { Item: DrawnMesh first, Slot: var slot } && first.Slots[slot].Material.Surface == Surface.Ghost;
        if (isGhost)
        {
            // A building's preview is moved back a little. Otherwise it would flicker where the finished building stands.
            gl.Enable(EnableCap.PolygonOffsetFill);
            gl.PolygonOffset(1, 4);
        }
        gl.Enable(EnableCap.CullFace);
        gl.DepthMask(true);
        gl.ColorMask(false, false, false, false);
        DrawEach(from, to, common);
        gl.DepthMask(false);
        gl.ColorMask(true, true, true, true);
        gl.Enable(EnableCap.Blend);
        gl.BlendFuncSeparate(BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcAlpha, BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        DrawEach(from, to, common);
        gl.Disable(EnableCap.Blend);
        if (isGhost)
            gl.Disable(EnableCap.PolygonOffsetFill);
    }

    private void DrawEach(int from, int to, ShaderOptions common)
    {
        for (var (i, end) = (from, from); i < to; i = end)
        {
            while (end < to && _items[end].IsCopyOf(_items[i]))
                end++;
            meshes.Draw((DrawnMesh)_items[i].Item, _items[i].Slot, _marks[i], common | ShaderOptions.Clear, end - i);
        }
    }
}
