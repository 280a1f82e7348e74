namespace Tidemark.Game;

/// <summary>Hands out the models of packs. Each model has the name of its pack.</summary>
public sealed class StoreScreenBundleIconFactory : TypedFactory<StoreScreenBundleIconFactory, StoreScreenBundleIcon, IAPStoreBundleType>
{
    [Authored] private StoreScreenBundleIcon _icon = null!;

    public bool HasModel(IAPStoreBundleType type) => World.Content.Find<ModelRecipe>(type.ToString()) is not null;

    protected override StoreScreenBundleIcon? MakeTemplate(IAPStoreBundleType type) => CopyWithModel(_icon, type);
}
