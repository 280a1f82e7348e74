namespace Tidemark.Game;

/// <summary>A factory with one template.</summary>
public abstract class Factory<TFactory, TProduct> : FactoryBase<TFactory, TProduct>
    where TFactory : Factory<TFactory, TProduct>
    where TProduct : FactoryProduct
{
    [Authored(IsMain = true)] private TProduct _template = null!;

    /// <param name="parent">The parent of the product; null makes it a child of the factory. The caller must set the position, because a reused product still has its old one.</param>
    public TProduct Create(Transform? parent = null) => HandOut(0, static (_, _) => true, static (factory, _) => factory._template, parent);

    public override void UpdateFactoryProducts(ISet<IBaseFactoryProduct> products)
    {
        var templates = products.OfType<TProduct>().ToList();
        if (templates.Count == 0)
            Log.Error($"Have no prefabs for {typeof(TProduct).Name} factory.");
        else
            _template = templates[^1];
        if (templates.Count > 1)
            Log.Error($"Have several prefabs for {typeof(TProduct).Name} factory: {string.Join(", ", templates.Select(template => template.Name))}");
    }

    public override void ProcessFactoryProducts(Action<IBaseFactoryProduct> action) => action(_template);
}
