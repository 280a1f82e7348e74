using System.Numerics;

namespace Tidemark.Game;

/// <summary>Merges several placed meshes into one.</summary>
internal sealed class MeshMerger
{
    private readonly List<MeshVertex> _vertices = [];
    private readonly List<uint> _indices = [];
    private readonly List<MeshSlot> _slots = [];
    private int _slotStart;

    /// <summary>Adds the triangles of one slot. A mesh has a slot for each of its materials.</summary>
    public void Add(Mesh mesh, int slot, in Matrix4x4 place)
    {
        var moved = new Dictionary<uint, uint>();
        foreach (var index in mesh.Indices.AsSpan(mesh.Slots[slot].Start, mesh.Slots[slot].Count))
        {
            if (!moved.TryGetValue(index, out var known))
            {
                moved.Add(index, known = (uint)_vertices.Count);
                var vertex = mesh.Vertices[index];
                vertex.Joint = 0;
                vertex.Position = Vector3.Transform(vertex.Position, place);
                vertex.Normal = Vectors.Direction(Vector3.TransformNormal(vertex.Normal, place));
                _vertices.Add(vertex);
            }
            _indices.Add(known);
        }
    }

    /// <summary>Lets the next parts have another material.</summary>
    public void EndSlot()
    {
        _slots.Add(new MeshSlot(_slotStart, _indices.Count - _slotStart));
        _slotStart = _indices.Count;
    }

    public Mesh Build(string name) => new(name, [.. _vertices], [.. _indices], [.. _slots]);
}
