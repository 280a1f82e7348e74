namespace Tidemark.Game;

/// <summary>Hands out living fish. Each kind of fish uses the model with its own name. Without one, it uses the model of the goods that it gives.</summary>
public sealed class FishResourceFactory : TypedFactory<FishResourceFactory, FishResource, FishResourceType>
{
    [Authored] private FishResource _fish = null!;

    /// <summary>The goods that a kind of fish gives once it is caught.</summary>
    public static ResourceType GetGoods(FishResourceType type) =>
        type is FishResourceType.Fish1 or FishResourceType.Fish2 or FishResourceType.Fish3 ? ResourceType.Fish : Enum.Parse<ResourceType>($"{type}");

    protected override FishResource? MakeTemplate(FishResourceType type)
    {
        var goods = GetGoods(type);
        if ((World.Content.Find<ModelRecipe>($"{type}") ?? World.Content.Find<ModelRecipe>($"{goods}")) is not { } shape)
            return null;
        var template = World.Instantiate(_fish, Shelf);
        template.Name = $"{type}";
        template.ServeAs(type);
        template.Resource.ServeAs(goods);
        template.GetComponentInChildren<Model>(includeInactive: true)!.Shape = shape;
        return template;
    }
}
