using System.Numerics;

namespace Tidemark.Game;

/// <summary>Sorts parts of meshes by their materials.</summary>
internal sealed class StaticBatchBuffer
{
    /// <summary>The most corners that <see cref="CombineComplex"/> puts into one slot. A larger mesh gets a slot of its own.</summary>
    private const int MostVertices = 65534;

    private readonly List<(Material Material, List<(Mesh Mesh, int Slot, Matrix4x4 Place)> Pieces)> _items = [];

    public IEnumerable<Material> GetMaterials() => _items.Select(item => item.Material);

    /// <summary>Adds all parts of a model. Their places become relative to <paramref name="seenFrom"/>.</summary>
    public void Add(Model source, Transform seenFrom)
    {
        if (source.Mesh is not { } mesh)
            return;
        Matrix4x4.Invert(seenFrom.LocalToWorld, out var toLocal);
        for (var slot = 0; slot < mesh.Slots.Length; slot++)
            AddSubMesh(slot < source.Materials.Count ? source.Materials[slot] : source.World.Graphics.PlainMaterial, mesh, slot, source.Transform.LocalToWorld * toLocal);
    }

    public void AddSubMesh(Material material, Mesh mesh, int slot, in Matrix4x4 place)
    {
        var item = _items.FindIndex(known => known.Material == material);
        if (item < 0)
        {
            item = _items.Count;
            _items.Add((material, []));
        }
        _items[item].Pieces.Add((mesh, slot, place));
    }

    /// <summary>Merges everything, with one slot for each material.</summary>
    public Mesh Combine(string name) => Combine(name, int.MaxValue);

    /// <summary>As <see cref="Combine(string)"/>, but a material with very many corners gets several slots.</summary>
    public Mesh CombineComplex(string name) => Combine(name, MostVertices);

    private Mesh Combine(string name, int mostVertices)
    {
        var merger = new MeshMerger();
        foreach (var (_, pieces) in _items)
        {
            var count = 0;
            foreach (var (mesh, slot, place) in pieces)
            {
                if (count > 0 && count + mesh.Vertices.Length > mostVertices)
                {
                    merger.EndSlot();
                    count = 0;
                }
                merger.Add(mesh, slot, place);
                count += mesh.Vertices.Length;
            }
            merger.EndSlot();
        }
        return merger.Build(name);
    }
}
