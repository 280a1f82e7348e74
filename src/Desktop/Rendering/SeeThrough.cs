using System.Runtime.CompilerServices;

namespace Tidemark.Desktop.Rendering;

/// <summary>A see-through thing that waits to be drawn.</summary>
/// <param name="Slot">For a mesh, the number of its see-through material.</param>
internal readonly record struct SeeThrough(DrawnItem Item, int Slot, float Distance)
{
    /// <summary>Things with a lower <see cref="DrawnItem.Order"/> come first. If two have the same order, the farther one comes first.</summary>
    public static readonly Comparison<SeeThrough> BackToFront = (a, b) =>
        a.Item.Order != b.Item.Order ? a.Item.Order.CompareTo(b.Item.Order) : b.Distance.CompareTo(a.Distance);

    /// <summary>Brings equal meshes together.</summary>
    public static readonly Comparison<SeeThrough> ByMesh = (a, b) =>
        a.Slot != b.Slot ? a.Slot.CompareTo(b.Slot) : RuntimeHelpers.GetHashCode(((DrawnMesh)a.Item).Mesh).CompareTo(RuntimeHelpers.GetHashCode(((DrawnMesh)b.Item).Mesh));

    /// <summary>Whether both are drawn as one thing, like the parts of a building's preview. Then they do not shine through each other.</summary>
    public bool BelongsTo(in SeeThrough other) =>
        Item is DrawnMesh mesh && other.Item is DrawnMesh first && mesh.Order == first.Order
        && (mesh.Slots == first.Slots || mesh.Slots[Slot].Material is { Surface: Surface.Clear or Surface.Ghost } material && material == first.Slots[other.Slot].Material);

    /// <summary>Whether one call can draw both.</summary>
    public bool IsCopyOf(in SeeThrough other) =>
        Item is DrawnMesh mesh && other.Item is DrawnMesh first && mesh.Mesh == first.Mesh && Slot == other.Slot && mesh.Joints is null == first.Joints is null;
}
