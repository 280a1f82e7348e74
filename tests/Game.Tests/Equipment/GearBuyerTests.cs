namespace Tidemark.Game.Tests;

public sealed class GearBuyerTests
{
    private const string Buyer = "/Buyer: { layer: PlayerTrigger, BoxCollider: { size: 2 2 2, isTrigger: true }, EquipmentSellingShopScreenTrigger }";

    [Fact]
    public void ABetterPieceBringsMoreAndIsPaidOnce()
    {
        using var island = new PlayedIsland(Buyer);
        LoneScene.Prepare();
        var (plain, better) = (new EquipmentItem("golden_sword", ItemRarity.Rare, 1), new EquipmentItem("golden_sword", ItemRarity.Rare, 6));
        foreach (var item in (EquipmentItem[])[plain, better, new("golden_sword", ItemRarity.Legendary, 1), new(GameSettings.DefaultWeaponID)])
            island.Save.CollectItem(item, "", ignoreTutorial: true);
        island.WalkTo(0, 0);
        island.Run(1);
        var screen = UIScreenLayout.FindScreen<SellEquipmentScreen>()!;
        var cards = screen.GetComponentsInChildren<ShopEquipmentItemCard>();
        // What is legendary or given to everybody stays.
        Assert.Equal((12, 2), (cards.Count, cards.Count(card => !card.IsEmpty)));
        Assert.True(cards[1].Cost > cards[0].Cost && cards[0].Cost > 0);

        var sell = screen.SceneObject.Find("Panel/Content/Sell")!.GetComponent<LoomButton>()!;
        Assert.False(sell.IsInteractable);
        island.World.Ui.Click(cards[1].GetComponent<LoomButton>()!);
        Assert.Equal(cards[1].Cost, screen.Cost);
        var price = screen.Cost;
        sell.Tap();
        sell.Tap();
        Assert.Equal((price, 0), (island.Bag(GameSettings.Instance.DailyShopPricesType), screen.Cost));
        Assert.DoesNotContain(better, island.Save.GetInventory());
        island.WalkTo(0, -9);
        island.Run(1);
        Assert.Empty(UIScreenLayout.Screens);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoStopsAtAChestBesideTheCounterDidNotComeToSell(bool hasChest)
    {
        using var island = new PlayedIsland(Buyer);
        LoneScene.Prepare();
        if (hasChest)
            OfferResource.Create(OfferResourceType.Tool, UpgradeType.Axe, 0.4f * System.Numerics.Vector3.UnitX, "test");
        island.Run(2);
        island.WalkTo(0.4f, 0);
        island.Run(5);
        Assert.Equal(!hasChest, UIScreenLayout.IsOpen<SellEquipmentScreen>());
    }
}
