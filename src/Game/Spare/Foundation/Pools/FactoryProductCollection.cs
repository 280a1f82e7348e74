namespace Tidemark.Game;

/// <summary>Remembers products until they return to their factory.</summary>
public sealed class FactoryProductCollection<T> where T : BaseFactoryProduct<T>
{
    private readonly List<T> _products = [];

    public IReadOnlyList<T> Products => _products;

    public void Add(T product)
    {
        product.ReturnedToFactory += Remove;
        _products.Add(product);
    }

    public void Remove(T product)
    {
        product.ReturnedToFactory -= Remove;
        _products.Remove(product);
    }
}
