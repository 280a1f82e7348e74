namespace Tidemark.Desktop.Rendering;

/// <summary>Something that lets through what lies behind it, so that its place in the order of drawing matters.</summary>
/// <param name="Slot">For a mesh, the number of its see-through material.</param>
internal readonly record struct SeeThrough(DrawnItem Item, int Slot, float Distance)
{
    /// <summary>Lower orders first, then far before near.</summary>
    public static readonly Comparison<SeeThrough> BackToFront = (a, b) =>
        a.Item.Order != b.Item.Order ? a.Item.Order.CompareTo(b.Item.Order) : b.Distance.CompareTo(a.Distance);
}
