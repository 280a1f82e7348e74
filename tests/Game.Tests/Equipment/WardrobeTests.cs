using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class WardrobeTests
{
    private static PlayedIsland Visit(params string[] items)
    {
        var island = new PlayedIsland("/Numbers: { ChangeFlyingCounterFactory: ChangeNumber }");
        LoneScene.Prepare();
        foreach (var id in items)
            island.Save.CollectItem(new EquipmentItem(id, ItemRarity.Common, 1), "test", ignoreTutorial: true);
        island.World.Tick();
        return island;
    }

    private static HeroScreen Open(PlayedIsland island)
    {
        HeroScreen.Show(new HeroScreen.Parameters());
        island.Run(0.6f);
        return UIScreenLayout.FindScreen<HeroScreen>()!;
    }

    private static List<string> Cards(HeroScreen screen) => screen.GetComponentsInChildren<InventoryEquipmentItemCard>().ConvertAll(card => card.ItemID);
    private static string Worn(HeroScreen screen, EquipmentItemType type) => screen.GetComponentsInChildren<EquipmentItemSlot>().Find(slot => slot.EquipmentType == type)!.ItemID;

    /// <summary>Presses a card, and the button of the screen that tells about it.</summary>
    private static void Use(PlayedIsland island, EquipmentItemCardBase card)
    {
        island.World.Ui.Click(card.GetComponent<LoomButton>()!);
        island.Run(0.6f);
        island.World.Ui.Click(UIScreenLayout.FindScreen<ItemInfoScreen>()!.SceneObject.Find("Panel/Action")!.GetComponent<LoomButton>()!);
        island.Run(0.6f);
    }

    [Fact]
    public void PiecesChangePlacesWhenTheHeroDresses()
    {
        using var island = Visit("iron_sword", "leather_helmet", "steel_sword");
        var screen = Open(island);
        Assert.Equal(16, Cards(screen).Count);
        var health = island.World.Find<GameplayData>()!.Health.Value;

        Use(island, screen.GetComponentsInChildren<InventoryEquipmentItemCard>()[0]);
        Assert.Equal(("iron_sword", "leather_helmet"), (Worn(screen, EquipmentItemType.Weapon), Cards(screen)[0]));
        Use(island, screen.GetComponentsInChildren<InventoryEquipmentItemCard>()[1]);
        Assert.Equal(("steel_sword", "iron_sword"), (Worn(screen, EquipmentItemType.Weapon), Cards(screen)[1]));
        Use(island, screen.GetComponentsInChildren<InventoryEquipmentItemCard>()[0]);
        Assert.True(island.World.Find<GameplayData>()!.Health.Value > health + 10);

        Use(island, screen.GetComponentsInChildren<EquipmentItemSlot>().Find(slot => slot.EquipmentType == EquipmentItemType.Helmet)!);
        Assert.Equal(["iron_sword", "leather_helmet"], Cards(screen)[..2]);
        Assert.False(island.Save.IsItemTypeEquipped(EquipmentItemType.Helmet));
    }

    /// <summary>If the pieces changed places, the player would put on the wrong one.</summary>
    [Fact]
    public void EachPieceLiesWhereItLayWhenThePageOpensAgain()
    {
        using var island = Visit("iron_sword", "leather_helmet", "steel_sword", "mantle_green", "golden_sword", "wooden_shield");
        island.Save.EquipItem(island.Save.GetInventory()[0]);
        var screen = Open(island);
        foreach (var id in (string[])["golden_sword", "leather_helmet", "steel_sword", "mantle_green"])
            Use(island, screen.GetComponentsInChildren<InventoryEquipmentItemCard>().Find(card => card.ItemID == id)!);
        Use(island, screen.GetComponentsInChildren<EquipmentItemSlot>().Find(static slot => slot.ItemID == "leather_helmet")!);
        var before = Cards(screen);
        screen.Close();
        island.Run(0.6f);
        Assert.Equal(["golden_sword", "iron_sword", "wooden_shield", "leather_helmet"], before[..4]);
        Assert.Equal(before, Cards(Open(island)));
    }

    [Fact]
    public void TheFirstSwordIsWorthAllHisStrength()
    {
        using var island = Visit("wooden_sword");
        island.Save.UnlockUpgrade(UpgradeType.PlayerAttackPower);
        var screen = Open(island);
        var strength = screen.GetComponentsInChildren<EquipmentSummary>().Find(summary => summary.StatsTypes is [StatType.AttackPowerBonus])!.GetComponentInChildren<Text>()!;
        Assert.Equal("0", strength.Value);
        Use(island, screen.GetComponentInChildren<InventoryEquipmentItemCard>()!);
        Assert.Equal("10", strength.Value);
        island.Save.AddLevel(UpgradeType.PlayerAttackPower);
        Assert.Equal("15", strength.Value);
    }

    [Theory]
    [InlineData(ItemRarity.Common, 1, "0.5")]
    [InlineData(ItemRarity.Rare, 1, "0.75")]
    [InlineData(ItemRarity.Rare, 3, "0.77")]
    [InlineData(ItemRarity.Rare, 5, "0.79")]
    public void TheHeroHealsAsHisShieldSays(ItemRarity rarity, int level, string healing)
    {
        using var island = Visit();
        island.Save.CollectItem(new EquipmentItem("wooden_shield", rarity, level), "test", ignoreTutorial: true);
        island.Save.EquipItem(island.Save.GetInventory()[0]);
        var summary = Open(island).GetComponentsInChildren<EquipmentSummary>().Find(summary => summary.StatsTypes is [StatType.HealthRestoreBonus])!;
        Assert.Equal(healing, summary.GetComponentInChildren<Text>()!.Value);
    }

    [Fact]
    public void TheHeroTellsExactlyByHowMuchAShieldIsBetter()
    {
        using var island = Visit("wooden_shield");
        island.Save.EquipItem(island.Save.GetInventory()[0]);
        island.Save.CollectItem(new EquipmentItem("wooden_shield", ItemRarity.Rare, 1), "test", ignoreTutorial: true);
        Use(island, Open(island).GetComponentInChildren<InventoryEquipmentItemCard>()!);
        Assert.Equal("+0.25", Assert.Single(ChangeFlyingCounterFactory.Instance.ActiveProducts).GetComponentInChildren<Text>()!.Value);
    }

    [Theory]
    [InlineData(ItemRarity.Common, 1, "-10")]
    [InlineData(ItemRarity.Rare, 2, "-15.3")]
    public void TheHeroLosesWhatTheCapSaysThatItGives(ItemRarity rarity, int level, string change)
    {
        using var island = Visit();
        island.Save.CollectItem(new EquipmentItem("leather_helmet", rarity, level), "test", ignoreTutorial: true);
        island.Save.EquipItem(island.Save.GetInventory()[0]);
        Use(island, Open(island).GetComponentsInChildren<EquipmentItemSlot>().Find(static slot => slot.ItemID == "leather_helmet")!);
        Assert.Equal(change, Assert.Single(ChangeFlyingCounterFactory.Instance.ActiveProducts).GetComponentInChildren<Text>()!.Value);
    }

    [Fact]
    public void ACapeTellsItsChanceAsASwordItsStrength()
    {
        using var island = Visit("iron_sword", "mantle_green");
        Assert.Equal(["5", "3%"], Open(island).GetComponentsInChildren<InventoryEquipmentItemCard>()[..2].Select(static card => card.GetComponentInChildren<EquipmentSummary>()!.GetComponentInChildren<Text>()?.Value));
    }

    [Theory]
    [InlineData("iron_sword", ItemRarity.Epic)]
    [InlineData("wooden_sword", ItemRarity.Common)]         // an epic one strikes no harder
    public void AColourPromisesMoreThanTheCommonPieceGives(string id, ItemRarity seen)
    {
        using var island = Visit();
        island.Save.CollectItem(new EquipmentItem(id, ItemRarity.Epic, 1), "test", ignoreTutorial: true);
        var color = seen == ItemRarity.Epic ? Palette.Instance!.Epic : Palette.Instance!.Common;
        var card = Open(island).GetComponentInChildren<InventoryEquipmentItemCard>()!;
        Assert.Equal(color, card.SceneObject.Find("Back")!.GetComponent<Image>()!.Color);
        island.World.Ui.Click(card.GetComponent<LoomButton>()!);
        island.Run(0.6f);
        Assert.Contains(UIScreenLayout.FindScreen<ItemInfoScreen>()!.GetComponentsInChildren<Graphic>(), graphic => graphic.Color == color);
    }

    [Fact]
    public void AFullListGetsAnotherRow()
    {
        using var island = Visit([.. Enumerable.Repeat("iron_sword", 17)]);
        island.Save.EquipItem(island.Save.GetInventory()[0]);
        var screen = Open(island);
        Assert.Equal(16, Cards(screen).Count);
        Use(island, screen.GetComponentsInChildren<EquipmentItemSlot>().Find(slot => !slot.IsEmpty)!);
        Assert.Equal((20, 17), (Cards(screen).Count, Cards(screen).Count(id => id.Length > 0)));
    }

    [Fact]
    public void TheHeroKeepsHisName()
    {
        using var island = Visit();
        var screen = Open(island);
        var name = screen.GetComponentInChildren<InputField>()!;
        Assert.Equal("Chief", name.Value);
        name.Value = "Tom";
        screen.Close();
        island.Run(0.6f);
        Assert.Equal("Tom", island.Save.PlayerName);
        Assert.Equal("Tom", Open(island).GetComponentInChildren<InputField>()!.Value);
    }

    [Fact]
    public void TheFirstPieceIsPointedOutOnce()
    {
        using var island = Visit("iron_helmet");
        island.Save.FirstEquippedItemTutorialStep = 1;
        var screen = Open(island);
        Assert.Equal(2, island.Save.FirstEquippedItemTutorialStep);
        Use(island, screen.GetComponentInChildren<InventoryEquipmentItemCard>()!);
        Assert.Equal((3, "iron_helmet"), (island.Save.FirstEquippedItemTutorialStep, Worn(screen, EquipmentItemType.Helmet)));
    }

    [Theory]
    [InlineData(0, 0)]                          // before the hand has come
    [InlineData(-1, 1)]                         // the hand has led him to the page
    public void WhoHasChosenHisWeaponIsNotLedToAWorseOne(int firstStep, int swordStep)
    {
        using var island = Visit("steel_sword", "wooden_sword");
        (island.Save.FirstEquippedItemTutorialStep, island.Save.FirstSwordTutorialStep) = (firstStep, swordStep);
        island.Save.EquipItem(island.Save.GetInventory()[0]);
        Assert.Null(island.Save.FindItemToPointAt(Math.Max(firstStep, swordStep)));
        var screen = Open(island);
        Assert.Equal((firstStep, swordStep), (island.Save.FirstEquippedItemTutorialStep, island.Save.FirstSwordTutorialStep));

        Use(island, screen.GetComponentsInChildren<EquipmentItemSlot>().Find(slot => !slot.IsEmpty)!);
        Use(island, screen.GetComponentsInChildren<InventoryEquipmentItemCard>().Find(card => card.ItemID == "steel_sword")!);
        Assert.Equal((3, 3), (island.Save.FirstEquippedItemTutorialStep, island.Save.FirstSwordTutorialStep));
    }

    [Theory]
    [InlineData(0, 1, Key.Tab, Key.Space)]
    [InlineData(2, 2, Key.Tab, Key.Space)]
    [InlineData(2, 2, Key.Space)]               // without a look at the frame
    [InlineData(3, 3, Key.Tab, Key.Space)]      // nothing is new
    public void KeysBeginWithTheBestOfWhatIsNew(int firstNews, int start, params Key[] keys)
    {
        using var island = Visit("iron_sword", "steel_sword", "iron_helmet", "golden_sword");
        var items = island.Save.GetInventory();
        for (var i = 0; i < items.Count; i++)
            items[i].IsNew = i >= firstNews && i < 3;
        Open(island);
        foreach (var key in keys)
        {
            island.Walk(key, 0.1f);
            island.Run(1);
        }
        Assert.Equal(items[start].ID, Assert.Single(island.World.FindAll<InventoryEquipmentItemCard>(), static card => card.IsSelected).ItemID);
        island.Walk(Key.Backspace, 0.1f);
        island.Run(1);
        // From there he goes on as he likes.
        island.Walk(Key.Left, 0.1f);
        island.Run(0.5f);
        island.Walk(Key.Space, 0.1f);
        island.Run(1);
        Assert.Equal(items[start - 1].ID, Assert.Single(island.World.FindAll<InventoryEquipmentItemCard>(), static card => card.IsSelected).ItemID);
    }

    /// <summary>The player takes the frame of the keys for advice.</summary>
    [Fact]
    public void KeysDoNotBeginWithADearWeaponThatACheaperOneBeats()
    {
        using var island = Visit("steel_sword");
        island.Save.CollectItem(new EquipmentItem("wooden_bow", ItemRarity.Common, 10), "test", ignoreTutorial: true);
        var screen = Open(island);
        var cards = screen.GetComponentsInChildren<InventoryEquipmentItemCard>();
        Assert.True(cards[1].Worth > cards[0].Worth);
        Assert.Equal(cards[0].GetComponent<LoomButton>(), island.World.Ui.Focus.Goal);
    }

    [Theory]
    [InlineData(1, "mantle_green")]
    [InlineData(3, "mantle_green")]             // behind the last one nothing lies
    public void KeysGoOnWhereThePieceLayThatHeHasPutOn(int place, string next)
    {
        using var island = Visit("wooden_shield", "iron_sword", "mantle_green", "iron_helmet");
        var (screen, focus) = (Open(island), island.World.Ui.Focus);
        Press(Key.Right);
        var cards = screen.GetComponentsInChildren<InventoryEquipmentItemCard>();
        focus.Choose(cards[0].GetComponent<LoomButton>()!);
        focus.Choose(cards[place].GetComponent<LoomButton>()!);
        var item = cards[place].ItemID;
        Press(Key.Enter);
        Press(Key.Enter);
        Assert.Equal((true, next), (cards[place].IsEmpty, Focused()));

        // What he takes off can be put on again.
        focus.Choose(screen.GetComponentsInChildren<EquipmentItemSlot>().Find(slot => slot.ItemID == item)!.GetComponent<LoomButton>()!);
        Press(Key.Enter);
        Press(Key.Enter);
        Assert.Equal(item, Focused());

        string? Focused() => focus.Widget?.GetComponent<InventoryEquipmentItemCard>()?.ItemID;

        void Press(Key key)
        {
            island.Walk(key, 0.1f);
            island.Run(1);
        }
    }

    [Theory]
    [InlineData("wooden_sword", "iron_helmet", 0, 0)]
    [InlineData("iron_armor", "golden_sword", 0, 0)]
    [InlineData("iron_sword", "golden_sword", 4, 18)]       // he would take the worse one
    [InlineData("wooden_sword", "golden_sword", 4, 18)]
    public void ThePageOpensAtItsTopUnlessSomethingBetterLiesOnlyBelow(string first, string last, int top, int shown)
    {
        using var island = Visit(["golden_helmet", "wooden_sword", first, .. Enumerable.Repeat("wooden_sword", 17), last]);
        var items = island.Save.GetInventory();
        island.Save.EquipItem(items[0]);
        island.Save.EquipItem(items[1]);
        items.ForEach(static item => item.IsNew = true);
        var screen = Open(island);
        island.Run(1);
        var cards = screen.GetComponentsInChildren<InventoryEquipmentItemCard>();
        var view = cards[0].GetComponentInParent<ScrollView>()!;
        Assert.True(view.Shows(cards[shown].RectTransform));
        // No row is cut through there.
        var edge = view.Viewport.Transform.InverseTransformPoint(cards[top].Transform.TransformPoint(new Vector3(cards[top].RectTransform.Rect.Max, 0))).Y;
        Assert.InRange(view.Viewport.Rect.Max.Y - edge, 0, 12);
    }

    /// <summary>If the frame stayed in its place, the next press would put the old sword on again.</summary>
    [Fact]
    public void KeysGoOnWithWhatIsNewAndBetterAfterAnExchange()
    {
        using var island = Visit("wooden_sword", "mantle_green", "steel_sword");
        island.Save.EquipItem(island.Save.GetInventory()[0]);       // new to the player, as what the hero puts on by himself
        var screen = Open(island);
        island.Walk(Key.Right, 0.1f);
        var cards = screen.GetComponentsInChildren<InventoryEquipmentItemCard>();
        island.World.Ui.Focus.Choose(cards[1].GetComponent<LoomButton>()!);
        for (var press = 0; press < 2; press++)
        {
            island.Walk(Key.Enter, 0.1f);
            island.Run(1);
        }
        Assert.Equal(("wooden_sword", false), (cards[1].ItemID, cards[1].IsMarkedNew));
        Assert.Equal(cards[0].GetComponent<LoomButton>(), island.World.Ui.Focus.Widget);
    }

    /// <summary>After the shield is put on, the worse cape lies in its place, and the hero would change capes twice.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void KeysGoOnWithTheBetterOfTwoNewPiecesThatHeCanWear(bool hasMouse)
    {
        using var island = Visit("wooden_shield", "mantle_green", "mantle_red");
        var screen = Open(island);
        var cards = screen.GetComponentsInChildren<InventoryEquipmentItemCard>();
        if (hasMouse)
        {
            Use(island, cards[0]);
            island.Run(1);
        }
        else
        {
            island.Walk(Key.Right, 0.1f);
            island.World.Ui.Focus.Choose(cards[0].GetComponent<LoomButton>()!);
            Press();
            Press();
        }
        Press();
        Assert.Equal("mantle_red", Assert.Single(cards, static card => card.IsSelected).ItemID);
        if (hasMouse)
            island.World.Input.MovePointer(PointerChange.Mouse, new System.Numerics.Vector2(300, 200));
        Press();
        Assert.Equal("mantle_red", Worn(screen, EquipmentItemType.Cape));

        void Press()
        {
            island.Walk(Key.Enter, 0.1f);
            island.Run(1);
        }
    }

    [Fact]
    public void TheHeroButtonCallsOnlyForWhatHeWearsOrWouldGainBy()
    {
        using var level = new PlayedLevel();
        var button = level.World.Find<HeroButton>(includeInactive: true)!;
        button.SceneObject.SetActive(true);
        Collect("steel_sword");
        level.Save.EquipItem(level.Save.GetInventory()[^1]);
        Assert.All([("steel_sword", false), ("wooden_sword", false), ("golden_sword", true), ("leather_helmet", true)], found =>
        {
            level.Save.ClearNewCollectedItems();
            Collect(found.Item1);
            Assert.Equal(found.Item2, button.ShowBadge);
        });

        void Collect(string id) => level.Save.CollectItem(new EquipmentItem(id, ItemRarity.Common, 1), "test", ignoreTutorial: true);
    }

    [Fact]
    public void ThePageBeginsWithWhatIsNewAlthoughSomethingOldIsBetter()
    {
        using var island = Visit(["steel_sword", "mantle_green", .. Enumerable.Repeat("wooden_sword", 20)]);
        var items = island.Save.GetInventory();
        island.Save.EquipItem(items[0]);
        items.ForEach(static item => item.IsNew = false);
        items[^1].IsNew = true;
        var screen = Open(island);
        island.Run(1);
        var news = screen.GetComponentsInChildren<InventoryEquipmentItemCard>().Find(static card => card.IsMarkedNew)!;
        Assert.Equal(news.GetComponent<LoomButton>(), island.World.Ui.Focus.Goal);
        Assert.True(news.GetComponentInParent<ScrollView>()!.Shows(news.RectTransform));
    }

    [Fact]
    public void KeysLeaveOnceNothingIsLeftToWear()
    {
        using var island = Visit("iron_sword");
        var screen = Open(island);
        for (var press = 0; press < 3; press++)
        {
            island.Walk(Key.Space, 0.1f);
            island.Run(1);
        }
        Assert.True(island.Save.IsItemTypeEquipped(EquipmentItemType.Weapon));
        Assert.False(screen.IsAlive());
    }

    /// <summary>The dot on the hero's button calls the player to a cap that the hero wears already. All pieces left in the list would only make him weaker.</summary>
    [Theory]
    [InlineData("steel_sword")]
    [InlineData("iron_sword", "steel_sword")]   // he changes it first
    public void KeysPutOnNoWeakerWeapon(string worn, params string[] found)
    {
        using var island = Visit(["leather_helmet", worn, "wooden_sword", .. found]);
        var items = island.Save.GetInventory();
        island.Save.EquipItem(items[0]);
        island.Save.EquipItem(items[1]);
        items.ForEach(item => item.IsNew = item == items[0] || found.Contains(item.ID));
        var screen = Open(island);
        for (var press = 0; press < 4 && screen.IsAlive(); press++)
        {
            island.Walk(Key.Space, 0.1f);
            island.Run(1);
        }
        Assert.Equal(("steel_sword", false), (island.Save.GetEquippedItem(EquipmentItemType.Weapon)!.ID, screen.IsAlive()));
    }

    [Fact]
    public void FoundArmourIsWornAndCountsAtOnceSoThereIsNothingToPointAt()
    {
        using var island = new PlayedIsland("/Figure: { CharacterInventory: }");
        LoneScene.Prepare();
        var health = island.World.Find<GameplayData>()!.Health.Value;
        island.Save.CollectItem(new EquipmentItem("leather_helmet", ItemRarity.Common, 1), "test");
        Assert.True(island.World.Find<GameplayData>()!.Health.Value > health);

        island.Save.FirstEquippedItemTutorialStep = 1;
        Assert.Equal("leather_helmet", Worn(Open(island), EquipmentItemType.Helmet));
        Assert.Equal(1, island.Save.FirstEquippedItemTutorialStep);
    }

    /// <summary>The dot on the hero's button leads to the new piece, although the list is empty.</summary>
    [Fact]
    public void WhatHeHasPutOnByHimselfIsMarkedAsNewUntilThePlayerLooksAtIt()
    {
        using var island = new PlayedIsland("/Figure: { CharacterInventory: }");
        LoneScene.Prepare();
        island.Save.CollectItem(new EquipmentItem("leather_helmet", ItemRarity.Common, 1), "test", ignoreTutorial: true);
        Assert.Equal(1, island.Save.NewCollectedItemsCount);
        var screen = Open(island);
        Assert.Equal("leather_helmet", Assert.Single(Marked()).ItemID);
        Use(island, Marked()[0]);
        Assert.Equal((0, "leather_helmet"), (Marked().Count, Cards(screen)[0]));

        List<EquipmentItemCardBase> Marked() => screen.GetComponentsInChildren<EquipmentItemCardBase>().FindAll(static card => card.SceneObject.Find("New")!.IsActive);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]                         // the shop says why not
    public void ALookAtAnOfferTakesNothingAndTellsTheShopOfThePress(bool isAvailable)
    {
        using var island = Visit();
        island.Carry(ResourceType.Gold, 30);
        ItemBuyScreen.Result? answer = null;
        ItemBuyScreen.Show(new ItemBuyScreen.Parameters(new EquipmentItem("iron_sword"), isAvailable, ResourceType.Gold, 20), result => answer = result);
        island.Run(0.6f);
        island.World.Ui.Click(UIScreenLayout.FindScreen<ItemBuyScreen>()!.SceneObject.Find("Panel/Buy")!.GetComponent<LoomButton>()!);
        island.Run(0.6f);
        Assert.Equal((30, true), (island.Bag(ResourceType.Gold), answer is { IsTryingToBuy: true }));
    }
}
