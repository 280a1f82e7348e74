namespace Tidemark.Game.Tests;

public sealed class HomeRoadTests
{
    [Fact]
    public void APlayerBuildsHisHouseSweepsItAndPutsABedThere()
    {
        using var log = new LogCapture();
        using var level = new PlayedLevel();
        level.SkipTo("PurchaseHome");
        var player = new Player(level);
        player.Begin();
        string[] missions = ["PurchaseHome", "Buy_HomeProduct_Bed", "Place_HomeProduct_Bed"];
        Assert.Equal(missions, missions.Select(_ => player.PlayMission()));
        player.Travel();
        Assert.Equal(GameSaveData.LevelName, level.Save.CurrentLocation);
        Assert.Contains("Tropical_Bed_Brown", level.Save.GetRoom(HomeRoomType.DefaultRoom).InteriorObjects.Keys);
        Assert.Empty(log.Errors);
    }

    [Fact]
    public void ArrowAndCardLeadToTheHeapsBeforeTheFurniture()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Buy_HomeProduct_Bed");
        level.Save.SetMoney(500, "test");
        var player = new Player(level);
        player.Begin();
        player.ChangeHouse(goesIn: true);
        player.Rest(3);
        var heaps = HomeRoomSet.Instance!.CurrentRoom!.GetComponentsInChildren<TrashResourceEmitter>(includeInactive: true);
        Assert.Equal(3, heaps.Count);
        // The one beside the door he sweeps away by himself.
        heaps.RemoveAll(static heap => !heap.SceneObject.IsActive);
        while (heaps.Find(heap => heap.Transform.Position == level.World.Find<HintArrow>()!.Goal) is { } heap)
        {
            heaps.Remove(heap);
            Assert.Equal("sweep_first_key", CardSays());
            level.WalkTo(heap.Transform.Position.X, heap.Transform.Position.Z - 1.2f);
            Assert.True(player.Wait(() => !heap.SceneObject.IsActive, 5), "It is not swept away.");
        }
        Assert.Empty(heaps);
        Assert.NotNull(level.World.Find<HintArrow>());
        Assert.Equal("now_buy_it_key", CardSays());

        string CardSays() => level.World.Find<MissingGoods>()!.SceneObject.Find("Bar/Go/Words")!.GetComponent<LocalizedTextModule>()!.Key;
    }

    [Fact]
    public void WhoFurnishesForTheNextLevelIsLedFromThePurchaseToItsPlaceAndOn()
    {
        using var level = new PlayedLevel();
        level.SkipTo("UpgradeHome_2");
        level.Save.SetRoomCleaned(HomeRoomType.DefaultRoom, 3);
        var player = new Player(level);
        player.Begin();
        player.ChangeHouse(goesIn: true);
        player.Rest(6);
        var stand = level.World.FindAll<HomeShopPlace>().Where(stand => stand.Price is not null).MinBy(stand => stand.Price)!;
        Assert.Equal(stand.Transform.Position, level.World.Find<HintArrow>()!.Goal);

        var piece = level.Save.GetHomeShopPlaceContainer(stand.Id).Product;
        level.Save.SetMoney(5000, "test");
        level.Hero.GetComponent<NavAgent>()!.Warp(stand.Transform.Position with { Y = 0 } - 1.2f * System.Numerics.Vector3.UnitZ);
        player.Rest(1);
        level.World.Ui.Click(level.World.Find<HomeShopPurchaseButton>()!.GetComponentInChildren<Button>()!);
        player.Rest(4);
        Assert.Null(level.World.Find<HintArrow>());
        Assert.Equal(level.World.Find<SwitchHomeEditorButton>()!.GetComponent<Button>(), level.World.Ui.Focus.Goal);

        level.Save.PlacedHomeProduct(piece);
        player.Rest(1);
        Assert.NotEqual(stand.Transform.Position, level.World.Find<HintArrow>()!.Goal);
        Assert.False(level.Save.IsNewPurchasedHomeProduct(piece));
    }

    [Fact]
    public void WhoHasNoWoodForTheRaftIsLedOutToTheTrees()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Open_HomeRaft");
        level.Save.SetRoomCleaned(HomeRoomType.DefaultRoom, 3);
        var player = new Player(level);
        player.Begin();
        player.ChangeHouse(goesIn: true);
        level.Save.Backpack.Clear();
        player.Rest(6);
        Assert.Equal(HomeRoomSet.Instance!.HomeExitPose.Position, level.World.Find<HintArrow>()!.Goal);
        level.Save.Backpack.AddResource(ResourceType.Wood, 5, "test");
        player.Rest(1);
        Assert.Equal(level.World.FindAll<HomeShopPlace>().Find(stand => stand.Id == "raft_place")!.Transform.Position, level.World.Find<HintArrow>()!.Goal);
    }

    [Fact]
    public void TheRaftTakesTheWoodForItsTaskAsSoonAsTheHeroStops()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Open_HomeRaft");
        level.Save.SetRoomCleaned(HomeRoomType.DefaultRoom, 3);
        var player = new Player(level);
        player.Begin();
        player.ChangeHouse(goesIn: true);
        player.Rest(6);
        var raft = level.World.FindAll<LimitedResourceReceiverBase>().Find(static site => site.ProductId == "HomeRaft")!;
        // He has no more wood than it takes, so he could spare none elsewhere.
        level.Save.Backpack.Clear();
        level.Warp(raft.Transform.Position + 1.2f * System.Numerics.Vector3.UnitX);
        level.Give(ResourceType.Wood, raft.GetLeftAmount(ResourceType.Wood));
        player.Rest(1);
        Assert.True(raft.ResourceStorage.GetResource(ResourceType.Wood) > 0);
    }
}
