namespace Tidemark.Game;

/// <summary>Makes the templates of pools whose products differ only by the model, which is named like the key.</summary>
internal static class ModelTemplates
{
    /// <summary>None for a key without a model.</summary>
    /// <param name="shelf">Keeps the templates, switched off.</param>
    public static T? Make<T, TKey>(T original, TKey key, ref SceneObject? shelf, Transform factory) where T : TypedFactoryProduct<TKey> where TKey : notnull
    {
        var (world, name) = (factory.World, key.ToString()!);
        if (world.Content.Find<ModelRecipe>(name) is not { } shape)
            return null;
        if (shelf is null)
        {
            shelf = world.CreateObject("Templates", factory);
            shelf.SetActive(false);
        }
        var template = world.Instantiate(original, shelf.Transform);
        template.Name = name;
        template.ServeAs(key);
        template.GetComponentInChildren<Model>(includeInactive: true)!.Shape = shape;
        return template;
    }
}
