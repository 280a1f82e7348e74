namespace Tidemark.Engine;

/// <summary>What an element asks for along one axis. It grows from the least to the preferred size as room allows; room that is left over is shared by weight.</summary>
/// <param name="Flexible">Its weight when room is left; 0 takes none.</param>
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
