namespace Tidemark.Game;

/// <summary>A product of a factory with several templates, of which it copies a random one.</summary>
public abstract class MultyFactoryProduct : BaseFactoryProduct<MultyFactoryProduct>
{
    /// <summary>The number of the template from which it was copied.</summary>
    public int Index { get; internal set; }
}
