namespace Tidemark.Engine;

/// <summary>The width or height that an element asks for.</summary>
/// <param name="Flexible">The element's share of the room that is left over, by weight; 0 for none.</param>
public readonly record struct LayoutSize(float Min, float Preferred, float Flexible = 0)
{
    /// <summary>Takes all room there is, and needs none.</summary>
    public static readonly LayoutSize Filling = new(0, 0, 1);

    /// <summary>A size that is enough for either of two elements.</summary>
    public LayoutSize Include(LayoutSize other) => new(MathF.Max(Min, other.Min), MathF.Max(Preferred, other.Preferred), MathF.Max(Flexible, other.Flexible));

    /// <summary>A size that is enough for two elements one after the other.</summary>
    public static LayoutSize operator +(LayoutSize a, LayoutSize b) => new(a.Min + b.Min, a.Preferred + b.Preferred, a.Flexible + b.Flexible);
    public static LayoutSize operator +(LayoutSize a, float more) => new(a.Min + more, a.Preferred + more, a.Flexible);
}
