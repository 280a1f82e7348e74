using System.Numerics;

namespace Tidemark.Game.Tests;

/// <summary>What the present mission asks for comes back soon, and nobody sells it by mistake.</summary>
public sealed class RoadSupplyTests
{
    private const float MostPatience = 125;                 // seconds

    [Fact]
    public void GoldThatTheForgeCostsIsBackInTwoMinutes()
    {
        using var level = Begin("UL_Build_NewForge");
        var cart = IslandMissionsSet.Instance!.ResourceEmitters.OfType<ResourceEmitter>().First(source => source.ResourceType == ResourceType.GoldBar);
        cart.SceneObject.SetActive(false);
        level.Save.SetEmitterReviveTime(cart.StaticObjectId, level.World.Clock.UtcNow.AddSeconds(cart.ResourceEmitterSettings.ReviveTime));
        cart.SceneObject.SetActive(true);
        level.Run(1);
        Assert.True(cart.Busy);
        Assert.True(level.World.RunUntil(() => !cart.Busy, MostPatience));
    }

    [Fact]
    public void WhoHasDugEverywhereFindsANewHoleWhenHeIsAskedForOne()
    {
        using var level = Begin("Dig_Hole_1");
        var holes = level.World.FindAll<ResourceHole>().FindAll(hole => hole.Active);
        Assert.NotEmpty(holes);
        foreach (var hole in holes)
            level.Save.HoleUpdate.ClearActiveElement(hole.Zone!.Id, hole.Id);
        level.Save.HoleUpdate.UpdateTime();
        level.Restart();
        new Player(level).Begin();
        Assert.True(level.World.RunUntil(() => level.World.FindAll<ResourceHole>().Exists(hole => hole.Active), 15));
    }

    [Fact]
    public void AGemMineHurriesForTheRoad()
    {
        using var level = Begin("Unlock_Level_Progress_2");
        level.Save.SetSpecialResourceMineActive("SapphireMine", true);
        level.Run(MostPatience / 2);
        Assert.Equal(5, level.Save.GetResource("SapphireMine", ResourceType.Sapphire));
    }

    [Fact]
    public void CrabsComeBackThoughNobodyCatchesTheShrimps()
    {
        const int MoreThanASchool = 12;
        using var level = Begin("Dynamic-PurchaseCell-Cell_R3");
        var player = new Player(level);
        player.Carry(ResourceType.Crab, MoreThanASchool);
        Assert.True(player.Time < MostPatience);
    }

    [Fact]
    public void MarketAndJewellerLeaveWhatTheMissionCosts()
    {
        using var level = Begin("Unlock_Level_Progress_1");
        level.Save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.Sapphire, 5, "test");
        ExchangeScreen.Show(new ExchangeScreen.Parameters([], ResourceType.Sapphire));
        level.Run(1);
        var pay = UIScreenLayout.FindScreen<ExchangeScreen>()!.GetComponentsInChildren<ExchangeElement>()[0].SceneObject.Find("Pay")!.GetComponent<Button>()!;
        level.World.Ui.Click(pay);
        Assert.Equal(5, Bag(ResourceType.Sapphire));
        level.Save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.Sapphire, 1, "test");
        level.World.Ui.Click(pay);
        Assert.Equal(3, Bag(ResourceType.Sapphire));

        int Bag(ResourceType type) => level.Save.GetResource(ResourceStorage.PlayerStorageName, type);
    }

    [Fact]
    public void SellAllLeavesWhatTheMissionCosts()
    {
        using var level = Begin("Dynamic-PurchaseCell-Cell_04");
        var price = IslandMissionsSet.Instance!.GetResourceReceiversByName("Cell_04")[0].GetLeftAmount(ResourceType.Wood);
        level.Save.IsMultiConverterEnabled = true;
        level.Save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.Wood, price + 7, "test", force: true);
        SellAll(level);
        Assert.Equal(price, level.Save.GetResource(ResourceStorage.PlayerStorageName, ResourceType.Wood));
        level.Run(0.1f);
        Assert.Contains($"{price}", level.World.Find<ShopElement>()!.SceneObject.Find("Kept")!.GetComponent<Text>()!.Value, StringComparison.Ordinal);
        level.Run(2);
        Assert.Empty(UIScreenLayout.Screens);
    }

    [Fact]
    public void SellAllLeavesWhatTheTasksGoodsAreMadeOf()
    {
        using var level = Begin("DI_47_Collect_Burgers");
        level.Save.IsMultiConverterEnabled = true;
        var needed = Needs.Of(ResourceType.Meat).ForMaking;
        Assert.True(needed > 0);
        level.Save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.Meat, needed + 5, "test", force: true);
        SellAll(level);
        Assert.Equal(needed, level.Save.GetResource(ResourceStorage.PlayerStorageName, ResourceType.Meat));
    }

    [Theory]
    [InlineData("DI_47_Build_BurgerFactory", ResourceType.Meat, 20, 16)]        // the kitchen is built first, and then asks for 16 of it
    [InlineData("DI_54_Build_Factory", ResourceType.Fish, 49, 20)]              // then for ten bowls of two fish each
    [InlineData("UL_Kill_Golem", ResourceType.WoodenPlank, 42, 42)]             // no mission asks for the foundry, but he has its plan
    public void SellAllLeavesWhatTheNextMissionsGatherOrMake(string mission, ResourceType goods, int held, int left)
    {
        using var level = Begin(mission);
        level.Save.IsMultiConverterEnabled = true;
        level.Save.AddResource(ResourceStorage.PlayerStorageName, goods, held, "test", force: true);
        SellAll(level);
        Assert.Equal(left, level.Save.GetResource(ResourceStorage.PlayerStorageName, goods));
    }

    [Fact]
    public void ANewKitchenTakesNothingThatCountsForTheNextMission()
    {
        using var level = Begin("DI_47_Build_BurgerFactory");
        var site = IslandMissionsSet.Instance!.GetResourceReceiversByName("BurgerFactory")[0];
        foreach (var part in site.ResourceSets)
            level.Save.Backpack.AddResource(part.Type, part.Count, "test", force: true);
        level.Save.Backpack.AddResource(ResourceType.Meat, 20, "test", force: true);
        level.Hero.GetComponent<NavAgent>()!.Warp(site.Transform.Position);
        Assert.True(level.World.RunUntil(static () => MissionsManager.Instance!.CurrentMission!.Condition!.WasPerformed, 15));
        level.Hero.GetComponent<NavAgent>()!.Warp(level.World.FindAll<ResourceReceiver>().Single(static mat => mat.ResourceStorage.Id == "BurgerFactoryIn").Transform.Position);
        level.Run(15);
        Assert.Equal(16, level.Save.Backpack.GetResource(ResourceType.Meat));
        MissionsManager.Instance!.CurrentMission!.SendReward();
        level.Run(5);
        var hunt = MissionsManager.Instance.CurrentMission!;
        Assert.Equal(("DI_47_Hunt_Boars_2", true, 0), (hunt.Id, hunt.Condition!.WasPerformed, level.Save.Backpack.GetResource(ResourceType.Meat)));
    }

    /// <summary>The pickaxe costs 110 coins, and the land after it 56 wood and 10 pumpkins.</summary>
    [Theory]
    [InlineData(110, 14, 34, 14, 10)]
    [InlineData(0, 14, 34, 0, 2)]               // it is all worth 116
    [InlineData(0, 14, 30, 0, 0)]
    [InlineData(110, 60, 20, 38, 10)]           // two fifths of the backpack get free
    public void SellAllLeavesWhatTheNextMissionCostsIfThisOneCanSpareIt(int money, int wood, int pumpkins, int woodLeft, int pumpkinsLeft)
    {
        using var level = Begin("Upgrade_Pickaxe_3");
        var bag = level.Save.Backpack;
        bag.ResourcesLimit = 80;
        bag.RemoveResource(ResourceType.Money, int.MaxValue, "test");
        foreach (var (type, amount) in new[] { (ResourceType.Money, money), (ResourceType.Wood, wood), (ResourceType.Vegetable, pumpkins) })
            level.Save.AddResource(ResourceStorage.PlayerStorageName, type, amount, "test");
        SellAll(level);
        Assert.Equal((woodLeft, pumpkinsLeft), (bag.GetResource(ResourceType.Wood), bag.GetResource(ResourceType.Vegetable)));
    }

    /// <summary>After the turtles comes a pickaxe for 60 coins, then land for 30 wood and 12 stones.</summary>
    [Theory]
    [InlineData(60, 20, 12)]
    [InlineData(0, 0, 0)]                       // both are worth less than the pickaxe
    public void SellAllLooksBeyondTheNextMissionButNotPastItsCoins(int money, int woodLeft, int stonesLeft)
    {
        using var level = Begin("Kill_Turtles_1");
        var bag = level.Save.Backpack;
        level.Save.IsMultiConverterEnabled = true;
        bag.ResourcesLimit = 80;
        foreach (var type in bag.GetResourceTypes())
            bag.RemoveResource(type, int.MaxValue, "test");
        bag.RemoveResource(ResourceType.Money, int.MaxValue, "test");
        foreach (var (type, amount) in new[] { (ResourceType.Money, money), (ResourceType.Wood, 20), (ResourceType.Stone, 12) })
            level.Save.AddResource(ResourceStorage.PlayerStorageName, type, amount, "test");
        SellAll(level);
        Assert.Equal((woodLeft, stonesLeft), (bag.GetResource(ResourceType.Wood), bag.GetResource(ResourceType.Stone)));
    }

    [Fact]
    public void WhoWasLeftOnAnIsletWithoutHisBoatBeginsAtThePier()
    {
        using var level = Begin("Collect_Fish_1");
        level.Save.SetCurrentPosition(new Vector3(6.1f, 0, 48.1f));
        level.Restart();
        Assert.True(Nearest.CanWalkTo(IslandMissionsSet.Instance!.GetResourceReceiversByName("Market")[0].Transform.Position));
    }

    private static void SellAll(PlayedLevel level)
    {
        ShopScreen.Show(new ShopScreen.Parameters());
        level.Run(1);
        level.World.Ui.Click(UIScreenLayout.FindScreen<ShopScreen>()!.SceneObject.Find("Panel/Content/Side/SellAll")!.GetComponent<LoomButton>()!);
    }

    private static PlayedLevel Begin(string mission)
    {
        var level = new PlayedLevel();
        level.SkipTo(mission);
        new Player(level).Begin();
        return level;
    }
}
