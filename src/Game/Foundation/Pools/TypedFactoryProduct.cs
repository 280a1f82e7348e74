namespace Tidemark.Game;

/// <summary>A product of a factory with one template for each key.</summary>
public abstract class TypedFactoryProduct<T> : BaseFactoryProduct<TypedFactoryProduct<T>>
{
    [Authored] private T _type = default!;

    public virtual T Type => _type;

    /// <summary>Makes this the template for a key.</summary>
    internal void ServeAs(T type) => _type = type;
}
