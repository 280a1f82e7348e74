namespace Tidemark.Game;

/// <summary>Hands out living fish. They differ by the model of their goods.</summary>
public sealed class FishResourceFactory : TypedFactory<FishResourceFactory, FishResource, FishResourceType>
{
    [Authored] private FishResource _fish = null!;

    protected override FishResource? MakeTemplate(FishResourceType type)
    {
        var goods = type == FishResourceType.Fish1 ? ResourceType.Fish : Enum.Parse<ResourceType>($"{type}");
        if (World.Content.Find<ModelRecipe>($"{goods}") is not { } shape)
            return null;
        var template = World.Instantiate(_fish, Shelf);
        template.Name = $"{type}";
        template.ServeAs(type);
        template.Resource.ServeAs(goods);
        template.GetComponentInChildren<Model>(includeInactive: true)!.Shape = shape;
        return template;
    }
}
