using System.Collections;

namespace Tidemark.Engine;

/// <summary>The materials of a renderer, one for each slot of the mesh. A further material draws the whole shape again, as outlines do.</summary>
public sealed class MaterialList : IReadOnlyList<Material>
{
    /// <summary>The materials by slot, each with the values that belong to this renderer alone.</summary>
    internal List<DrawnSlot> Slots { get; } = [];

    public int Count => Slots.Count;

    public Material this[int index]
    {
        get => Slots[index].Material;
        set => (Slots[index].Material, Slots[index].IsOwn) = (value, false);
    }

    public void Add(Material material) => Slots.Add(new DrawnSlot { Material = material });
    public void RemoveAt(int index) => Slots.RemoveAt(index);

    /// <summary>Replaces all materials. The values that belong to a slot stay with it.</summary>
    public void Replace(params ReadOnlySpan<Material> materials)
    {
        while (Slots.Count > materials.Length)
            Slots.RemoveAt(Slots.Count - 1);
        for (var i = 0; i < materials.Length; i++)
        {
            if (i < Slots.Count)
                this[i] = materials[i];
            else
                Add(materials[i]);
        }
    }

    public IEnumerator<Material> GetEnumerator() => Slots.Select(slot => slot.Material).GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
