namespace Tidemark.Game;

/// <summary>A factory with one template for each key.</summary>
public abstract class TypedFactory<TFactory, TProduct, TType> : FactoryBase<TFactory, TProduct>
    where TFactory : TypedFactory<TFactory, TProduct, TType>
    where TProduct : TypedFactoryProduct<TType>
{
    [Authored(IsMain = true)] private List<TProduct> _templates = [];

    public IReadOnlyList<TProduct> Templates => _templates;
    public int ProductCount => _templates.Count;
    public List<TType> Types => _templates.ConvertAll(template => template.Type);

    /// <summary>Holds the templates that <see cref="MakeTemplate"/> has created.</summary>
    protected Transform Shelf => field ??= CreateShelf();

    /// <inheritdoc cref="Factory{TFactory, TProduct}.Create"/>
    public TProduct Create(TType type, Transform? parent = null) =>
        HandOut(type, static (product, key) => HasType(product, key), static (factory, key) => factory.FindTemplate(key), parent);

    public override void UpdateFactoryProducts(ISet<IBaseFactoryProduct> products)
    {
        _templates.Clear();
        foreach (var template in products.OfType<TProduct>())
        {
            if (_templates.Exists(other => HasType(other, template.Type)))
                Log.Error($"Prefab {template.Name} type {template.Type} duplication for {typeof(TProduct).Name} factory.");
            _templates.Add(template);
        }
    }

    public override void ProcessFactoryProducts(Action<IBaseFactoryProduct> action) => _templates.ForEach(action);

    /// <summary>Called for a key that has no template in the content. A derived class can create one here, or return null if there is no such product.</summary>
    protected virtual TProduct? MakeTemplate(TType type) => null;

    /// <summary>Copies a template, with the model that is named like the key; null without such a model.</summary>
    protected TProduct? CopyWithModel(TProduct original, TType type)
    {
        var name = $"{type}";
        if (World.Content.Find<ModelRecipe>(name) is not { } shape)
            return null;
        var template = World.Instantiate(original, Shelf);
        template.Name = name;
        template.ServeAs(type);
        template.GetComponentInChildren<Model>(includeInactive: true)!.Shape = shape;
        return template;
    }

    private Transform CreateShelf()
    {
        var shelf = World.CreateObject("Templates", Transform);
        shelf.SetActive(false);
        return shelf.Transform;
    }

    private static bool HasType(TProduct product, TType type) => EqualityComparer<TType>.Default.Equals(product.Type, type);

    private TProduct FindTemplate(TType type)
    {
        foreach (var template in _templates)
        {
            if (HasType(template, type))
                return template;
        }
        if (MakeTemplate(type) is not { } made)
            throw new InvalidOperationException($"Factory {typeof(TFactory).Name} has no prefab with index {type}");
        _templates.Add(made);
        return made;
    }
}
