namespace Tidemark.Game;

/// <summary>Hands out the models of goods for sale, which are named like the products.</summary>
public sealed class ResourceSpecialOfferIconFactory : TypedFactory<ResourceSpecialOfferIconFactory, ResourceSpecialOfferIcon, string>
{
    [Authored] private ResourceSpecialOfferIcon _icon = null!;

    public bool HasModel(string productId) => World.Content.Find<ModelRecipe>(productId) is not null;

    protected override ResourceSpecialOfferIcon? MakeTemplate(string type) => CopyWithModel(_icon, type);
}
