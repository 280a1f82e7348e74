namespace Tidemark.Game;

/// <summary>Gives the player a new piece for his home, if there is one left.</summary>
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
