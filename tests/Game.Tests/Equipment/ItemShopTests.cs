namespace Tidemark.Game.Tests;

public sealed class ItemShopTests
{
    private const int CoinsForGold = 15;

    private static PlayedIsland Visit(int money)
    {
        var island = new PlayedIsland("");
        LoneScene.Prepare();
        island.World.CreateObject("Values").AddComponent<GameplayData>().Initialize();
        island.Save.SetMoney(money, "test");
        island.Save.SetCurrency((int)Currency.Gold, money, "test");
        return island;
    }

    private static T Open<T>(PlayedIsland island, Action show) where T : class
    {
        show();
        island.Run(0.5f);
        return UIScreenLayout.FindScreen<T>()!;
    }

    private static void Press(PlayedIsland island, Component button)
    {
        island.World.Ui.Click(button.GetComponent<LoomButton>()!);
        island.Run(0.6f);
    }

    private static InventoryEquipmentItemCard[] Cards(Component screen, string page) =>
        [.. screen.SceneObject.Find("Panel/Content/Pages/" + page)!.GetComponentsInChildren<InventoryEquipmentItemCard>()];

    [Fact]
    public void OldPiecesBringThePriceOfTheirKind()
    {
        using var island = Visit(0);
        foreach (var (id, level) in (ReadOnlySpan<(string, int)>)[("iron_sword", 5), ("wooden_sword", 1), ("leather_helmet", 1), ("iron_sword", 1)])
            island.Save.CollectItem(new EquipmentItem(id, ItemRarity.Common, level), "test", ignoreTutorial: true);
        island.Save.EquipItem(island.Save.GetInventory()[2]);
        var screen = Open<ItemsShopScreen>(island, () => ItemsShopScreen.Show());
        var cards = Cards(screen, "Sell");
        Assert.Equal(["iron_sword", "iron_sword"], cards.Select(card => card.ItemID));

        // A choice does not outlive a look at the other page.
        Press(island, cards[1]);
        screen.TabButton(ItemsShopType.Buy);
        screen.TabButton(ItemsShopType.Sell);
        var sell = screen.SceneObject.Find("Panel/Content/Side/Sell")!.GetComponent<LoomButton>()!;
        Press(island, sell);
        Assert.Equal((4, 0), (island.Save.GetInventory().Count, island.Save.GetMoney()));

        Press(island, cards[0]);
        Press(island, sell);
        Assert.Equal(3, island.Save.GetInventory().Count);
        Assert.Equal(GameSettings.Instance.GetEquipmentItemEconomyDescriptor("iron_sword")!.GetSellPrice(ItemRarity.Common, 1) * CoinsForGold, island.Save.GetMoney());
    }

    [Fact]
    public void EachPurchaseIsAPieceOfItsOwnAndPaidOnce()
    {
        using var island = Visit(1000);
        var screen = Open<ItemsShopScreen>(island, () => ItemsShopScreen.Show());
        screen.TabButton(ItemsShopType.Buy);
        var card = Cards(screen, "Buy")[0];
        var price = GameSettings.Instance.GetEquipmentItemEconomyDescriptor(card.ItemID)!.GetBuyPrice(ItemRarity.Common, 1) * CoinsForGold;
        for (var i = 0; i < 2; i++)
        {
            Press(island, card);
            Press(island, UIScreenLayout.FindScreen<ItemBuyScreen>()!.SceneObject.Find("Panel/Buy")!.GetComponent<LoomButton>()!);
        }
        Assert.Equal(1000 - 2 * price, island.Save.GetMoney());
        Assert.Equal(2, island.Save.GetInventory().Select(item => item.Key).Distinct().Count());

        island.Save.SetMoney(price - 1, "test");
        Press(island, card);
        Press(island, UIScreenLayout.FindScreen<ItemBuyScreen>()!.SceneObject.Find("Panel/Buy")!.GetComponent<LoomButton>()!);
        Assert.Equal((2, price - 1), (island.Save.GetInventory().Count, island.Save.GetMoney()));
    }

    [Fact]
    public void TheTraderStandsBeforeTheArmory()
    {
        using var level = new PlayedLevel();
        level.SkipTo("CompleteCave_4");
        var player = new Player(level);
        player.Begin();
        player.WalkTo(level.World.Find<ItemsShopScreenTrigger>()!.Transform.Position, 0.9f, UIScreenLayout.IsOpen<ItemsShopScreen>);
        Assert.True(player.Wait(UIScreenLayout.IsOpen<ItemsShopScreen>, 2));
    }

    /// <summary>It makes no difference whether the hero wears his best sword or has it in his bag.</summary>
    [Theory]
    [InlineData("steel_sword")]
    [InlineData("wooden_sword")]
    public void TheShopTellsWhichPieceIsWorseThanHisOwn(string worn)
    {
        using var island = Visit(6);
        island.Save.CollectItem(new EquipmentItem("steel_sword", ItemRarity.Common, 1), "test", ignoreTutorial: true);
        island.Save.EnsureItemEquipped(worn, ItemRarity.Common);
        var screen = Open<DailyShopScreen>(island, () => new DailyShopSample().Open());
        Assert.Equal(["iron_sword"], screen.GetComponentsInChildren<InventoryEquipmentItemCard>().Where(static card => card.SceneObject.Find("Worse")!.IsActive).Select(static card => card.ItemID));
    }

    [Theory]
    [InlineData("Buy_Equipment_1", "mantle_red")]
    [InlineData("CompleteCave_4", null)]
    public void WhoIsSentToBuyGearFindsAPieceThatBeatsAllOfHis(string mission, string? better)
    {
        using var level = new PlayedLevel();
        level.SkipTo(mission);
        new Player(level).Begin();
        foreach (var id in (string[])["steel_sword", "steel_shield_03", "mantle_green", "golden_helmet", "golden_armor", "lucky_shell"])
            level.Save.EnsureItemEquipped(id, ItemRarity.Common);
        new DailyShopSample().Open();
        level.Run(0.5f);
        var cards = UIScreenLayout.FindScreen<DailyShopScreen>()!.GetComponentsInChildren<InventoryEquipmentItemCard>();
        Assert.Equal(better, cards.SingleOrDefault(static card => card.SceneObject.Find("Better")!.IsActive)?.ItemID);
    }

    [Fact]
    public void ADailyPieceIsSoldOnceAndTheNextDayComesSoonerForATicket()
    {
        using var island = Visit(6);
        island.Save.SetTickets(1, "test");
        var screen = Open<DailyShopScreen>(island, () => new DailyShopSample().Open());
        var offers = screen.GetComponentsInChildren<ShopItemView>();
        var buy = offers[0].SceneObject.Find("Buy")!.GetComponent<LoomButton>()!;
        Press(island, buy);
        Press(island, buy);
        Assert.True(island.Save.DailyShopItems[0].IsSold);
        Assert.Equal("iron_sword", Assert.Single(island.Save.GetInventory()).ID);
        Assert.Equal(1, island.Save.NewCollectedItemsCount);        // the hero's button tells of it, for he does not put on a sword by himself
        var left = island.Save.GetCurrency((int)Currency.Gold);
        Assert.InRange(left, 0, 5);

        // Too dear: it says where gold is found. Who has found some may buy at once.
        Press(island, offers[1].SceneObject.Find("Buy")!.GetComponent<LoomButton>()!);
        Assert.Single(island.Save.GetInventory());
        Press(island, UIScreenLayout.FindScreen<ResourcesHintScreen>()!.SceneObject.Find("Panel/Close")!.GetComponent<LoomButton>()!);
        island.Save.SetCurrency((int)Currency.Gold, 1000, "test");
        Press(island, offers[1].SceneObject.Find("Buy")!.GetComponent<LoomButton>()!);
        Assert.Equal(2, island.Save.GetInventory().Count);

        island.World.Clock.SkipCalendar(TimeSpan.FromHours(22));
        Press(island, screen.SceneObject.Find("Content/Clock/Skip/Ticket")!.GetComponent<LoomButton>()!);
        Assert.All(island.Save.DailyShopItems, offer => Assert.False(offer.IsSold));
        Assert.True(buy.IsInteractable);
    }
}
