using System.Numerics;

namespace Tidemark.Game.Tests;

/// <summary>What a player with a full backpack does next, and what still fits in.</summary>
public sealed class MakingRoomTests : IDisposable
{
    private readonly PlayedLevel _level = new();

    public void Dispose() => _level.Dispose();

    [Theory]
    [InlineData(10, 1, "make_room_key")]
    [InlineData(10, 6, "bring_these_first_key")]
    [InlineData(100, 30, "bring_these_first_key")]          // which leaves room for the stone
    [InlineData(10, 6, "make_room_key", 5)]                 // which would leave room for a single one
    public void AFullBackpackIsWorthTheWayOnlyWithMuchForTheSite(int room, int useful, string says, int given = 0)
    {
        var bar = _level.BeginTask("Dynamic-PurchaseCell-Cell_03");
        var price = IslandMissionsSet.Instance!.GetResourceReceiversByName("Cell_03")[0].ResourceSets[0];
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, room);
        _level.Give(price.Type, useful);
        _level.Save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.Burger, room - useful, "test");
        _level.Save.Backpack.AddResource(ResourceType.Burger, given, "test", force: true);
        // Nor is he told to throw away what he shall bring, in the same moment.
        UIInventoryButton.Instance!.HaveNoPlace();
        Assert.Equal((true, says), (bar.Find("Go")!.IsActive, bar.Find("Go")!.GetComponentInChildren<LocalizedTextModule>()!.Key));
        Assert.Equal(says == "make_room_key", _level.World.Find<MessageInfoFactory>()!.ActiveProducts.Count > 0);
        // What he lacks tells him what he may get rid of.
        Assert.True(bar.Find("Lacking/Kind 1")!.IsActiveInHierarchy);
    }

    [Fact]
    public void WhatHisTaskAsksHimToSellIsNotThrownAwayWithTheRest()
    {
        _level.BeginTask("Sell_Wood_1");
        _level.Give(ResourceType.Wood, 22 - _level.Save.Backpack.GetResource(ResourceType.Wood));
        _level.Give(ResourceType.Burger, 4);
        InventoryScreen.Show();
        _level.Run(0.5f);
        var screen = UIScreenLayout.FindScreen<InventoryScreen>()!;
        foreach (var type in (ReadOnlySpan<ResourceType>)[ResourceType.Wood, ResourceType.Burger])
            _level.World.Ui.Click(screen.GetComponentsInChildren<InventoryElement>().Find(cell => cell.ResourceType == type)!.GetComponentInChildren<LoomButton>()!);
        _level.World.Ui.Click(screen.SceneObject.Find("Panel/Content/Drop")!.GetComponent<LoomButton>()!);
        Assert.Equal((20, 0), (_level.Save.Backpack.GetResource(ResourceType.Wood), _level.Save.Backpack.GetResource(ResourceType.Burger)));
    }

    [Fact]
    public void TheCardSendsNobodyBackBeforeHisBackpackIsFull()
    {
        var bar = _level.BeginTask("Dynamic-PurchaseCell-Cell_03");
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 300);
        _level.Give(ResourceType.Vegetable, _level.Save.Backpack.GetAvailablePlace(ResourceType.Vegetable) - 7);
        Assert.False(bar.Find("Go")!.IsActive);
        _level.Give(ResourceType.Vegetable, 4);
        Assert.True(bar.Find("Go")!.IsActive);
        // Once he turns back it is for more than that.
        _level.Save.Backpack.RemoveResource(ResourceType.Vegetable, 4, "test");
        _level.Run(0.1f);
        Assert.True(bar.Find("Go")!.IsActive);
    }

    [Fact]
    public void TheCardAsksForRoomWhenGatheredGoodsDoNotFitIn()
    {
        var bar = _level.BeginTask("Dynamic-CollectResource-Stone-12");
        Assert.False(bar.Find("Go")!.IsActive);
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 10);
        _level.Give(ResourceType.Vegetable, 10);
        Assert.Equal((true, "make_room_key"), (bar.Find("Go")!.IsActive, bar.Find("Go")!.GetComponentInChildren<LocalizedTextModule>()!.Key));
        Assert.True(bar.Find("Counted/Value")!.IsActiveInHierarchy);
        // Where nobody buys he can only throw it away.
        _level.World.FindAll<ResourceConverter>().ForEach(market => market.SceneObject.SetActive(false));
        _level.World.Ui.Click(bar.Transform.Parent!.GetComponent<LoomButton>()!);
        _level.Run(0.5f);
        Assert.True(UIScreenLayout.IsOpen<InventoryScreen>());
    }

    [Fact]
    public void DiggingForFossilsNeedsNoRoom()
    {
        var bar = _level.BeginTask("Dig_Fossils_1");
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 10);
        _level.Give(ResourceType.Vegetable, 10);
        Assert.False(bar.Find("Go")!.IsActive);
    }

    [Theory]
    [InlineData("Dynamic-CollectResource-WoodenPlank-20")]
    [InlineData("Build_StoneFactory")]                      // is paid with planks, too
    public void AMillMakesRoomForABackpackFullOfWoodButNotForALogOrTwo(string mission)
    {
        var bar = _level.BeginTask(mission);
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 10);
        _level.Give(ResourceType.Wood, 10);
        Assert.False(bar.Find("Go")!.IsActive);
        _level.Save.Backpack.RemoveResource(ResourceType.Wood, 8, "test");
        _level.Give(ResourceType.Vegetable, 8);
        Assert.Equal((true, "make_room_key"), (bar.Find("Go")!.IsActive, bar.Find("Go")!.GetComponentInChildren<LocalizedTextModule>()!.Key));
    }

    [Fact]
    public void ATipSaysThatTheArrowLeadsToRoomWhenNeededGoodsStayBehind()
    {
        _level.BeginTask("Build_StoneFactory");
        _level.Save.Backpack.Clear();
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 100);
        _level.Give(ResourceType.Wood, 100);
        Find(ResourceType.Vegetable);
        Assert.True(IsTold());
        Assert.True(_level.World.RunUntil(() => !IsTold(), 10), "It never ends.");
        Find(ResourceType.Fruit);
        Assert.False(IsTold());
        Find(ResourceType.Stone);
        Assert.True(IsTold());
        _level.Run(8);
        Assert.Equal(MillWork.FindPad(Mills.Find(ResourceType.WoodenPlank)!).Position, _level.Goal);

        void Find(ResourceType type) => Resource.Create(type, _level.Hero.Position + 5 * Vector3.UnitX, 5, ResourceBehaviourType.Static, "test").CantCollect();

        static bool IsTold() => MessageInfoFactory.Instance.ActiveProducts.Any(static tip =>
            tip.GetComponentsInChildren<Text>().Any(static text => text.Value.Contains(LocalizationService.Instance.GetLocalizedString("backpack_full_arrow_key"), StringComparison.Ordinal)));
    }

    /// <summary>The tablet of the monument lacks stone, and juice that is made of cactus.</summary>
    [Theory]
    [InlineData(82, false)]
    [InlineData(12, true)]
    public void AFullBackpackIsEmptiedFirstWhereMostOfItIsTaken(int cactus, bool bringsStone)
    {
        var bar = _level.BeginTask("DI_50_Build_Monument");
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 310);
        _level.Give(ResourceType.Stone, 28);
        _level.Give(ResourceType.Cactus, cactus);
        _level.Give(ResourceType.Vegetable, 310);
        Assert.Equal(bringsStone, bar.Find("Go")!.IsActive);
        _level.Run(8);
        var site = _level.Site.Transform.Position;
        Assert.Equal(bringsStone, _level.Goal == site);
    }

    /// <summary>A potion is mixed from two pieces of each kind.</summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(20, false)]
    public void TheSourcesOfAPotionNeedRoomToo(int room, bool asksForRoom)
    {
        var bar = _level.BeginTask("UL_Collect_PotionRed");
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 300);
        _level.Give(ResourceType.Vegetable, _level.Save.Backpack.GetAvailablePlace(ResourceType.Vegetable) - room);
        Assert.Equal(asksForRoom, bar.Find("Go")!.IsActive);
    }

    [Fact]
    public void AMillGetsWoodFirstWhenItsPlanksDoNotFitIn()
    {
        _level.BeginTask("Build_StoneFactory");
        var mill = Mills.Find(ResourceType.WoodenPlank)!;
        mill.SceneObject.Find("Out")!.GetComponent<ResourceStorage>()!.AddResource(ResourceType.WoodenPlank, 5);
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 10);
        _level.Give(ResourceType.Wood, 10);
        Assert.Equal(mill.SceneObject.Find("In")!.Transform, MillWork.FindPad(mill));
        _level.Save.Backpack.RemoveResource(ResourceType.Wood, 1, "test");
        Assert.Equal(mill.SceneObject.Find("Out")!.Transform, MillWork.FindPad(mill));
    }

    [Fact]
    public void AFullBackpackIsPaidInBeforeTheArrowLeadsToTheRest()
    {
        _level.BeginTask("DI_52_Light_Lamp_3");
        var site = _level.Site;
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 100);
        _level.Give(ResourceType.Bamboo, 100);
        _level.Run(8);
        _level.Visit(site.Transform);
        Assert.True(_level.World.RunUntil(() => _level.Save.Backpack.GetResource(ResourceType.Bamboo) < 95, 5), "Nobody takes the bamboo.");
        Assert.Equal(site.Transform.Position, _level.Goal);
        Assert.True(_level.World.RunUntil(() => _level.Save.Backpack.GetResource(ResourceType.Bamboo) == 0, 10), "He goes on with some of it.");
        Assert.True(_level.World.RunUntil(() => site.Transform.Position != _level.Goal, 5), "He has to step off the site first.");
    }

    [Fact]
    public void NoArrowIsShownWhileOnlyThrowingSomethingAwayHelps()
    {
        _level.BeginTask("Build_StoneFactory");
        _level.World.FindAll<ResourceConverter>().ForEach(market => market.SceneObject.SetActive(false));
        _level.Run(8);
        Assert.NotNull(_level.World.Find<HintArrow>());
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 100);
        // The little room that is left is not worth a walk.
        _level.Give(ResourceType.Vegetable, 97);
        _level.Run(1);
        Assert.Null(_level.World.Find<HintArrow>());
        _level.Save.Backpack.RemoveResource(ResourceType.Vegetable, 50, "test");
        _level.Run(1);
        Assert.NotNull(_level.World.Find<HintArrow>());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(12)]
    [InlineData(60)]                                        // not more than a quarter of the backpack is kept
    public void OtherGoodsLeaveRoomForWhatTheTaskLacks(int lacking)
    {
        _level.BeginTask("DI_54_Build_Factory");
        _level.Run(8);
        var bag = _level.Save.Backpack;
        bag.Clear();
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 500);
        foreach (var part in _level.Task.WantedGoods)
            _level.Give(part.Type, part.Type == ResourceType.Grain ? part.Count - lacking : part.Count);
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, bag.ResourcesTotal + 50);
        Resource.Create(ResourceType.Wood, _level.Hero.Position, 60, ResourceBehaviourType.Default, "test");
        _level.Run(2);
        Assert.Equal(50 - Math.Min(lacking, bag.ResourcesLimit / 4), bag.GetResource(ResourceType.Wood));
    }

    [Theory]
    [InlineData(ResourceType.Grain, 5, 0, 5)]               // nobody turns back for the last few
    [InlineData(ResourceType.Grain, 7, 2, 7)]
    [InlineData(ResourceType.Grain, 6, 0, 0)]
    [InlineData(ResourceType.Wood, 3, 0, 0)]                // his task has no use for them
    public void TheLastFewPiecesForTheTaskFitIntoAFullBackpack(ResourceType type, int lacking, int room, int taken)
    {
        var bar = _level.BeginTask("DI_54_Build_Factory");
        _level.Run(8);
        var bag = _level.Save.Backpack;
        bag.Clear();
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 500);
        foreach (var part in _level.Task.WantedGoods)
            _level.Give(part.Type, part.Type == ResourceType.Grain ? part.Count - lacking : part.Count);
        var before = bag.GetResource(type);
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, bag.ResourcesTotal + room);
        _level.Run(0.5f);
        // Until then the card does not send him to the site.
        Assert.Equal(lacking - room > 5, bar.Find("Go")!.IsActive);
        Resource.Create(type, _level.Hero.Position, 10, ResourceBehaviourType.Default, "test");
        _level.Run(2);
        Assert.Equal(before + taken, bag.GetResource(type));
    }

    [Theory]
    [InlineData(ResourceType.Mushroom, 40)]                 // of which a lacking product is made
    [InlineData(ResourceType.Stalagmite, 30)]
    public void OtherGoodsLeaveRoomForTheSourcesOfWhatTheTaskLacks(ResourceType type, int taken)
    {
        _level.BeginTask("UL_Open_Whale");
        _level.Run(8);
        var bag = _level.Save.Backpack;
        bag.Clear();
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 40);
        Resource.Create(type, _level.Hero.Position, 60, ResourceBehaviourType.Static, "test");
        _level.Run(2);
        Assert.Equal(taken, bag.GetResource(type));
    }
}
