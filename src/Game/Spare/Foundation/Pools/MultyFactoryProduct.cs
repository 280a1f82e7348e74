namespace Tidemark.Game;

/// <summary>A product of a <see cref="MultyFactory{TFactory, TProduct}"/>.</summary>
public abstract class MultyFactoryProduct : BaseFactoryProduct<MultyFactoryProduct>
{
    /// <summary>The index of the template from which the product was copied.</summary>
    public int Index { get; internal set; }
}
