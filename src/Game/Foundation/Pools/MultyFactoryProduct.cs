namespace Tidemark.Game;

/// <summary>A product of a factory that chooses among its templates by chance.</summary>
public abstract class MultyFactoryProduct : BaseFactoryProduct<MultyFactoryProduct>
{
    /// <summary>The template that it was copied from.</summary>
    public int Index { get; internal set; }
}
