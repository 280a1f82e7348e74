namespace Tidemark.Game;

/// <summary>Hands out copies of templates, called products. A product is returned by its <c>Destroy</c> method, not by destroying its scene object.</summary>
public abstract class FactoryBase<TFactory, TProduct> : Component, IBaseFactory, IProductOwner
    where TFactory : FactoryBase<TFactory, TProduct>
    where TProduct : BaseFactoryProduct
{
    [Authored] private FactoryPoolType _poolType;

    private readonly List<TProduct> _activeProducts = [];

    /// <summary>The returned products, in the order of their return.</summary>
    private readonly List<TProduct> _pool = [];

    /// <exception cref="InvalidOperationException">No loaded scene has such a factory.</exception>
    public static TFactory Instance => LastFound<TFactory>.Instance ?? throw new InvalidOperationException($"No loaded scene has a {typeof(TFactory).Name}.");

    /// <summary>The products that are in use, in the order in which they were handed out. Some may have been destroyed with their parent.</summary>
    public IReadOnlyList<TProduct> ActiveProducts => _activeProducts;

    public void ReturnAllProducts()
    {
        for (var i = _activeProducts.Count - 1; i >= 0; i--)
        {
            // A product that was just returned may have returned others with it, so the list can be shorter by now.
            if (i >= _activeProducts.Count)
                continue;
            if (_activeProducts[i].IsAlive())
                _activeProducts[i].Destroy();
            else
                _activeProducts.RemoveAt(i);
        }
    }

    public void UnloadInactiveProducts()
    {
        if (_poolType != FactoryPoolType.Unloadable)
            return;
        DropDestroyed();
        for (var i = _pool.Count - 1; i >= 0; i--)
            _pool[i].Unload();
    }

    public abstract void UpdateFactoryProducts(ISet<IBaseFactoryProduct> products);
    public abstract void ProcessFactoryProducts(Action<IBaseFactoryProduct> action);

    void IProductOwner.TakeBack(BaseFactoryProduct product)
    {
        if (IsDestroyed || !_activeProducts.Remove((TProduct)product) || product.IsDestroyed)
            return;
        if (_poolType == FactoryPoolType.Disabled)
        {
            World.Destroy(product.SceneObject);
            return;
        }
        product.SceneObject.SetActive(false);
        _pool.Add((TProduct)product);
    }

    void IProductOwner.Forget(BaseFactoryProduct product)
    {
        product.Owner = null;
        _activeProducts.Remove((TProduct)product);
        _pool.Remove((TProduct)product);
        if (product.IsAlive())
            World.Current.Destroy(product.SceneObject);
    }

    /// <summary>Hands out the first returned product that fits the key, or a copy of the template.</summary>
    protected TProduct HandOut<TKey>(TKey key, Func<TProduct, TKey, bool> fits, Func<TFactory, TKey, TProduct> findTemplate, Transform? parent)
    {
        parent ??= Transform;
        DropDestroyed();
        var product = _poolType == FactoryPoolType.Disabled ? null : TakeFromPool(key, fits);
        if (product is null)
        {
            product = World.Instantiate(findTemplate((TFactory)this, key), parent);
            product.Owner = this;
        }
        else
        {
            product.SceneObject.SetActive(true);
            product.Transform.SetParent(parent);
        }
        _activeProducts.Add(product);
        return product;
    }

    private TProduct? TakeFromPool<TKey>(TKey key, Func<TProduct, TKey, bool> fits)
    {
        for (var i = 0; i < _pool.Count; i++)
        {
            var product = _pool[i];
            if (!fits(product, key))
                continue;
            _pool.RemoveAt(i);
            return product;
        }
        return null;
    }

    /// <summary>Forgets products that were destroyed with their parent, or the lists would keep them in memory.</summary>
    private void DropDestroyed()
    {
        _pool.RemoveAll(static product => product.IsDestroyed);
        _activeProducts.RemoveAll(static product => product.IsDestroyed);
    }
}
