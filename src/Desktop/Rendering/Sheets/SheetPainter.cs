using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;
using Texture = Tidemark.Engine.Texture;

namespace Tidemark.Desktop.Rendering;

/// <summary>Draws flat things, such as widgets, sprites and trails. They are sent to the graphics card together, so that few calls can draw them.</summary>
internal sealed unsafe class SheetPainter : IDisposable
{
    private readonly GL _gl;
    private readonly DrawLog _log;
    private readonly Textures _textures;
    private readonly Paints _paints;
    private readonly StreamBuffer<SheetVertex> _vertices;
    private readonly StreamBuffer<uint> _indices;
    private readonly List<Run> _runs = [];
    private readonly SheetClip _clip = new();
    private readonly uint _array;
    private SheetVertex[] _placed = new SheetVertex[64];

    public SheetPainter(GL gl, DrawLog log, ShaderText texts, Textures textures)
    {
        (_gl, _log, _textures) = (gl, log, textures);
        _paints = new Paints(gl, texts, textures, "sheet.vert", "sheet.frag");
        _vertices = new StreamBuffer<SheetVertex>(gl, BufferTargetARB.ArrayBuffer);
        _indices = new StreamBuffer<uint>(gl, BufferTargetARB.ElementArrayBuffer);
        _array = gl.GenVertexArray();
        gl.BindVertexArray(_array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, _vertices.Id);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, _indices.Id);
        for (var i = 0u; i < 4; i++)
            gl.EnableVertexAttribArray(i);
        var stride = (uint)sizeof(SheetVertex);
        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, stride, (void*)0);
        gl.VertexAttribPointer(1, 2, VertexAttribPointerType.Float, false, stride, (void*)12);
        gl.VertexAttribPointer(2, 4, VertexAttribPointerType.Float, false, stride, (void*)20);
        gl.VertexAttribPointer(3, 4, VertexAttribPointerType.UnsignedByte, true, stride, (void*)36);
    }

    public void Clear()
    {
        _vertices.Clear();
        _indices.Clear();
        _runs.Clear();
    }

    /// <summary>A mark for <see cref="Draw"/>: what is added from now on comes after it.</summary>
    public int Mark() => _indices.Count;

    /// <summary>Adds a sheet. It is moved by the first matrix, then clipped, then moved by the outer one.</summary>
    public void Add(DrawnSheet sheet, in Matrix4x4 place, in Matrix4x4? outer = null)
    {
        var corners = CollectionsMarshal.AsSpan(sheet.Mesh.Vertices);
        if (corners.Length == 0 || sheet.Alpha <= 0)
            return;
        if (_placed.Length < corners.Length)
            _placed = new SheetVertex[Math.Max(corners.Length, _placed.Length * 2)];
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        for (var i = 0; i < corners.Length; i++)
        {
            ref readonly var corner = ref corners[i];
            var position = Vector3.Transform(new Vector3(corner.Position, 0), place);
            var flat = new Vector2(position.X, position.Y);
            (min, max) = (Vector2.Min(min, flat), Vector2.Max(max, flat));
            var color = sheet.Alpha >= 1 ? corner.Color : corner.Color with { A = (byte)(corner.Color.A * sheet.Alpha) };
            _placed[i] = new SheetVertex { Position = position, Texture = corner.Texture, Shape = corner.Shape, Color = color };
        }
        if (sheet.Clip is { } clip && !SheetClip.Leaves(min, max, clip, sheet.ClipCorners))
        {
            if (!clip.Overlaps(new Rect(min, max)))
                return;
            AddClipped(sheet, clip, outer);
        }
        else
        {
            var first = (uint)_vertices.Count;
            Lift(_placed.AsSpan(0, corners.Length), outer).CopyTo(_vertices.Add(corners.Length));
            var indices = CollectionsMarshal.AsSpan(sheet.Mesh.Indices);
            var target = _indices.Add(indices.Length);
            for (var i = 0; i < indices.Length; i++)
                target[i] = first + indices[i];
        }
        EndRun(sheet.Texture, sheet.Material);
    }

    /// <summary>Adds a square that shows a soft round spot.</summary>
    public void AddSpot(Vector3 middle, Vector3 right, Vector3 up, float radius, Color32 color)
    {
        var first = (uint)_vertices.Count;
        var shape = new Vector4(radius * 0.5f, radius * 0.5f, radius * 0.5f, radius * 0.5f);
        var corners = _vertices.Add(4);
        for (var i = 0; i < 4; i++)
        {
            var side = new Vector2(i is 0 or 1 ? -radius : radius, i is 0 or 3 ? -radius : radius);
            corners[i] = new SheetVertex { Position = middle + right * side.X + up * side.Y, Texture = side, Shape = shape, Color = color };
        }
        AddQuad(first);
        EndRun(null, null);
    }

    /// <summary>Adds a band that faces the viewer.</summary>
    public void AddRibbon(DrawnRibbon ribbon, Vector3 eye)
    {
        var points = CollectionsMarshal.AsSpan(ribbon.Points);
        if (points.Length < 2)
            return;
        var first = (uint)_vertices.Count;
        var corners = _vertices.Add(points.Length * 2);
        for (var i = 0; i < points.Length; i++)
        {
            var along = points[Math.Min(i + 1, points.Length - 1)].Position - points[Math.Max(i - 1, 0)].Position;
            var across = Vectors.Direction(Vector3.Cross(along, points[i].Position - eye)) * (points[i].Width / 2);
            // With this shape, the shader gives the band a plain colour.
            var corner = new SheetVertex { Shape = new Vector4(1, 1, 0, 0), Color = points[i].Color };
            corners[i * 2] = corner with { Position = points[i].Position - across };
            corners[i * 2 + 1] = corner with { Position = points[i].Position + across };
        }
        for (var i = 0u; i + 1 < points.Length; i++)
        {
            var at = first + i * 2;
            var indices = _indices.Add(6);
            (indices[0], indices[1], indices[2], indices[3], indices[4], indices[5]) = (at, at + 1, at + 3, at, at + 3, at + 2);
        }
        EndRun(null, null);
    }

    public void Send()
    {
        _gl.BindVertexArray(_array);
        _vertices.Send();
        _indices.Send();
    }

    /// <summary>Draws the things that were added between two marks.</summary>
    /// <param name="view">The matrix from the space of the things to the picture.</param>
    public void Draw(int from, int to, in Matrix4x4 view)
    {
        if (from == to)
            return;
        _gl.BindVertexArray(_array);
        _gl.Enable(EnableCap.Blend);
        _gl.BlendFuncSeparate(BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcAlpha, BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        _gl.Disable(EnableCap.CullFace);
        Material? used = null;
        var isReady = false;
        foreach (var run in CollectionsMarshal.AsSpan(_runs))
        {
            var (start, end) = (Math.Max(run.Start, from), Math.Min(run.End, to));
            if (start >= end)
                continue;
            if (!isReady || used != run.Material)
            {
                _paints.Use(run.Material).Set("uPlace", view);
                (used, isReady) = (run.Material, true);
            }
            if (run.Texture is not null)
                _textures.Bind(run.Texture, Units.Picture);
            _gl.DrawElements(PrimitiveType.Triangles, (uint)(end - start), DrawElementsType.UnsignedInt, (void*)(start * sizeof(uint)));
            _log.Add((end - start) / 3);
        }
        _gl.Disable(EnableCap.Blend);
    }

    public void Dispose()
    {
        _paints.Dispose();
        _vertices.Dispose();
        _indices.Dispose();
        _gl.DeleteVertexArray(_array);
    }

    private void AddClipped(DrawnSheet sheet, Rect clip, in Matrix4x4? outer)
    {
        var indices = CollectionsMarshal.AsSpan(sheet.Mesh.Indices);
        for (var i = 0; i + 2 < indices.Length; i += 3)
        {
            var left = _clip.Cut(_placed[indices[i]], _placed[indices[i + 1]], _placed[indices[i + 2]], clip, sheet.ClipCorners);
            if (left.Length < 3)
                continue;
            var first = (uint)_vertices.Count;
            var corners = _vertices.Add(left.Length);
            left.CopyTo(corners);
            Lift(corners, outer);
            for (var corner = 2u; corner < left.Length; corner++)
            {
                _indices.Add(first);
                _indices.Add(first + corner - 1);
                _indices.Add(first + corner);
            }
        }
    }

    private static Span<SheetVertex> Lift(Span<SheetVertex> corners, in Matrix4x4? outer)
    {
        if (outer is { } place)
        {
            foreach (ref var corner in corners)
                corner.Position = Vector3.Transform(corner.Position, place);
        }
        return corners;
    }

    private void AddQuad(uint first)
    {
        var indices = _indices.Add(6);
        (indices[0], indices[1], indices[2], indices[3], indices[4], indices[5]) = (first, first + 1, first + 2, first, first + 2, first + 3);
    }

    /// <summary>Adds the newest triangles to the last run, or begins a new one. One call draws a whole run.</summary>
    private void EndRun(Texture? texture, Material? material)
    {
        var start = _runs.Count > 0 ? _runs[^1].End : 0;
        if (start == _indices.Count)
            return;
        // Plain shapes need no texture, so they fit into a run with any texture.
        if (_runs.Count > 0 && _runs[^1] is var last && last.Material == material && (texture is null || last.Texture is null || last.Texture == texture))
            _runs[^1] = last with { End = _indices.Count, Texture = last.Texture ?? texture };
        else
            _runs.Add(new Run(start, _indices.Count, texture, material));
    }

    private readonly record struct Run(int Start, int End, Texture? Texture, Material? Material);
}
