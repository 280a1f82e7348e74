namespace Tidemark.Game;

/// <summary>A factory that copies a random one of its templates.</summary>
public abstract class MultyFactory<TFactory, TProduct> : FactoryBase<TFactory, TProduct>
    where TFactory : MultyFactory<TFactory, TProduct>
    where TProduct : MultyFactoryProduct
{
    [Authored(IsMain = true)] private List<TProduct> _templates = [];

    /// <inheritdoc cref="Factory{TFactory, TProduct}.Create"/>
    public TProduct Create(Transform? parent = null)
    {
        var index = World.Random.Range(0, _templates.Count);
        var product = HandOut(index, static (product, key) => product.Index == key, static (factory, key) => factory._templates[key], parent);
        product.Index = index;
        return product;
    }

    public override void UpdateFactoryProducts(ISet<IBaseFactoryProduct> products)
    {
        _templates.Clear();
        foreach (var template in products.OfType<TProduct>())
        {
            if (_templates.Exists(other => other.Index == template.Index))
                Log.Error($"Prefab {template.Name} index duplication for {typeof(TProduct).Name} factory.");
            _templates.Add(template);
        }
    }

    public override void ProcessFactoryProducts(Action<IBaseFactoryProduct> action) => _templates.ForEach(action);
}
