namespace Tidemark.Game;

/// <summary>Gives a piece for the home that the player does not have yet.</summary>
public sealed class HomeProductOfferResourceAction : BaseOfferResourceAction
{
    public override void Initialize(UpgradeType upgradeType) { }

    public override void OnCollected()
    {
        var save = GameSaveData.Current;
        if (save.GetNextHomeProductForDropInShopAndHouse() is { Length: > 0 } product)
        {
            save.PurchaseHomeProduct(product);
            save.SetIslandCaveGiftWasDroppedValue(save.LastIslandLocation, true);
            HomeProduct.CreateDrop(product, Transform.Position);
        }
        CustomVfx.Create(CustomVfxType.FxStars, Transform.Position);
        AnalyticsHelper.OpenChest("home_product__chest");
    }
}
