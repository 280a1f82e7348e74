namespace Tidemark.Game;

/// <summary>Makes the templates of pools whose products differ only by the model, which is named like the resource.</summary>
internal static class ModelTemplates
{
    /// <summary>None for a resource without a model.</summary>
    /// <param name="shelf">Keeps the templates, switched off.</param>
    public static T? Make<T>(T original, ResourceType type, ref SceneObject? shelf, Transform factory) where T : TypedFactoryProduct<ResourceType>
    {
        var world = factory.World;
        if (world.Content.Find<ModelRecipe>(type.ToString()) is not { } shape)
            return null;
        if (shelf is null)
        {
            shelf = world.CreateObject("Templates", factory);
            shelf.SetActive(false);
        }
        var template = world.Instantiate(original, shelf.Transform);
        template.Name = type.ToString();
        template.ServeAs(type);
        template.GetComponentInChildren<Model>(includeInactive: true)!.Shape = shape;
        return template;
    }
}
