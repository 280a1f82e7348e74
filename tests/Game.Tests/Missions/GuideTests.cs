using System.Numerics;

namespace Tidemark.Game.Tests;

/// <summary>Where the arrow leads for the goods that a task lacks, and when it leads to the site.</summary>
public sealed class GuideTests : IDisposable
{
    private readonly PlayedLevel _level = new();

    public void Dispose() => _level.Dispose();

    [Fact]
    public void TheArrowLeadsToTreesAndToTheSiteOnceTheWoodIsEnough()
    {
        _level.BeginTask("Build_Market");
        var site = _level.Site;
        _level.Run(8);
        Assert.True(_level.LeadsTo(ResourceType.Wood));
        _level.Give(ResourceType.Wood, 5);
        VisitFor(2);
        Assert.True(_level.LeadsTo(ResourceType.Wood));
        Assert.NotNull(_level.World.Find<ObjectSilhouette>());
        // Another tree is right beside the hero now.
        var goal = _level.Goal;
        var tree = _level.World.FindAll<ResourceEmitter>().Where(tree => tree.ResourceType == ResourceType.Wood && Nearest.CanWalkTo(tree.Transform.Position))
            .MaxBy(tree => Vector3.Distance(tree.Transform.Position, goal))!.Transform.Position;
        _level.Warp(tree + 3 * Vector3.Normalize(tree - goal));
        _level.Run(1);
        Assert.True(Vector3.Distance(_level.Goal, _level.Hero.Transform.Position) < 5, "The arrow leads past a tree.");
        _level.Give(ResourceType.Wood, site.GetLeftAmount(ResourceType.Wood) - 1);
        _level.Run(1);
        Assert.True(_level.LeadsTo(ResourceType.Wood));
        _level.Give(ResourceType.Wood, 1);
        _level.Run(1);
        Assert.False(_level.LeadsTo(ResourceType.Wood));

        void VisitFor(float seconds)
        {
            _level.Visit(site.Transform);
            _level.Run(seconds);
            _level.Warp(site.Transform.Position - 6 * Vector3.UnitZ);
            _level.Run(1);
        }
    }

    [Fact]
    public void TheArrowLeadsToThePalmsUntilThereIsEnoughToSell()
    {
        _level.SkipTo("Sell_Wood_1");
        _level.Save.RemoveResource(ResourceStorage.PlayerStorageName, ResourceType.Wood, _level.Save.Backpack.GetResource(ResourceType.Wood), "test");
        var player = new Player(_level);
        player.Begin();
        player.Rest(4);
        Assert.True(IsAtPalm());
        _level.Save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.Wood, 3, "test");
        _level.World.Find<SellResourceMissionCondition>()!.UpdateHintArrow();
        player.Rest(2);
        Assert.True(IsAtPalm());
        _level.Save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.Wood, 17, "test");
        player.Rest(2);
        Assert.False(IsAtPalm());

        bool IsAtPalm() => _level.World.Find<HintArrow>() is { } arrow && _level.World.FindAll<ResourceEmitter>().Exists(palm => palm.Transform.Position == arrow.Goal);
    }

    [Fact]
    public void TheArrowLeadsToWaterBeforeTheField()
    {
        _level.BeginTask("DI_50_Water_Field_1");
        var site = _level.Site;
        _level.Save.Backpack.RemoveResource(ResourceType.Water, int.MaxValue, "test");
        _level.Run(8);
        Assert.Contains(_level.World.FindAll<ResourceEmitter>(), pool => pool.ResourceType == ResourceType.Water && pool.CameraTarget.Position == _level.Goal);
        foreach (var part in site.ResourceSets)
            _level.Give(part.Type, part.Count);
        _level.Run(1);
        Assert.Equal(site.Transform.Position, _level.Goal);
    }

    [Fact]
    public void TheArrowLeadsIntoTheHouseOnlyWithTheWoodForTheRaft()
    {
        _level.BeginTask("Open_HomeRaft");
        _level.Save.Backpack.RemoveResource(ResourceType.Wood, int.MaxValue, "test");
        _level.Run(8);
        Assert.True(_level.LeadsTo(ResourceType.Wood));
        _level.Give(ResourceType.Wood, 200);
        _level.Run(1);
        Assert.False(_level.LeadsTo(ResourceType.Wood));
    }

    [Theory]
    [InlineData("Unlock_Level_Progress_1")]
    [InlineData("Dynamic-PurchaseCell-Cell_B4")]
    public void TheArrowLeadsToAGemMineAndToBoars(string mission)
    {
        _level.BeginTask(mission);
        _level.Save.SetSpecialResourceMineActive("SapphireMine", true);
        var site = _level.Site;
        _level.Give(ResourceType.Wood, 100);
        _level.Run(8);
        _level.Visit(site.Transform);
        _level.Run(8);
        _level.Warp(site.Transform.Position - 6 * Vector3.UnitZ);
        _level.Run(1);
        var goal = _level.Goal;
        Assert.True(goal == Nearest.GemMine(ResourceType.Sapphire)?.Position
            || _level.World.FindAll<AIAnimal>().Exists(boar => boar.Transform.Position == goal), $"The arrow leads to {goal}.");
    }

    [Fact]
    public void TheArrowLeadsToNoFieldUnderTheSea()
    {
        _level.BeginTask("DI_54_Build_Bell");
        _level.Save.Backpack.RemoveResource(ResourceType.Grain, int.MaxValue, "test");
        _level.Visit(_level.Site.Transform);
        _level.Run(8);
        _level.Warp(Vector3.Zero);
        for (var second = 0; second < 40; second++)
        {
            _level.Run(1);
            Assert.False(Nearest.Hurts(_level.Goal), $"The arrow leads into the sea after {second} s.");
        }
    }

    /// <summary>The hero was on his way to a tree when he came near a full store.</summary>
    [Fact]
    public void TheArrowLeadsIntoAFullStoreBesideTheWay()
    {
        _level.BeginTask("Dynamic-PurchaseCell-Cell_08");
        _level.Save.Backpack.RemoveResource(ResourceType.Wood, int.MaxValue, "test");
        var store = _level.World.FindAll<ResourceSender>().First(static store => store.SceneObject.IsActiveInHierarchy && store.GetComponentInParent<ResourceMine>() is { ResourceType: ResourceType.Wood });
        store.ResourceStorage.RemoveResource(ResourceType.Wood, int.MaxValue);
        _level.Run(8);
        Assert.True(_level.LeadsTo(ResourceType.Wood));
        store.ResourceStorage.AddResource(ResourceType.Wood, 60, force: true);
        _level.Warp(store.Transform.Position + 2.5f * Vector3.UnitX);
        _level.Run(2);
        Assert.Equal(store.Transform.Position, _level.Goal);
    }

    [Fact]
    public void TheArrowLeadsFirstToTheGoodsThatATipHasShown()
    {
        _level.BeginTask("Build_TrainingYard");
        var site = _level.Site;
        _level.Run(8);
        // The tip speaks of the stone, as the hero comes with some wood.
        _level.Give(ResourceType.Wood, 5);
        _level.ClearSight(site, ResourceType.Stone);
        _level.Visit(site.Transform);
        Assert.True(_level.World.RunUntil(() => MessageInfoFactory.Instance.ActiveProducts is [{ IsWaiting: false }], 5), "No tip comes.");
        _level.Run(1);
        _level.World.Ui.Click(MessageInfoFactory.Instance.ActiveProducts[0].GetComponentInChildren<LoomButton>()!);
        _level.Run(5);
        _level.Warp(site.Transform.Position - 6 * Vector3.UnitZ);
        _level.Run(1);
        Assert.Contains(_level.World.FindAll<ResourceEmitter>(), rock => rock.ResourceType == ResourceType.Stone && rock.Transform.Position == _level.Goal);
    }

    [Fact]
    public void TheArrowLeadsToNoSiteWithAStoneTooFew()
    {
        _level.BeginTask("Build_TrainingYard");
        var site = _level.Site;
        _level.Run(8);
        _level.Give(ResourceType.Wood, 5);
        _level.Visit(site.Transform);
        _level.Run(2);
        var rock = Nearest.ResourceEmitter(ResourceType.Stone, includeNonReady: false)!.Transform.Position;
        _level.Warp(rock - 3 * Vector3.UnitZ);
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 100);
        _level.Give(ResourceType.Wood, site.GetLeftAmount(ResourceType.Wood));
        _level.Give(ResourceType.Stone, site.GetLeftAmount(ResourceType.Stone) - 1);
        _level.Run(1);
        Assert.NotEqual(site.Transform.Position, _level.Goal);
    }

    [Fact]
    public void TheArrowLeadsToTheMarketWhenSpareGoodsBringTheMissingCoins()
    {
        _level.BeginTask("Upgrade_Pickaxe_4");
        _level.Save.ChangeMoney(-_level.Save.GetMoney(), "test");
        _level.Run(8);
        var workshop = _level.Goal;
        _level.Give(ResourceType.Vegetable, 100);
        _level.Run(1);
        Assert.Equal(NotEnough.Market!.Position, _level.Goal);
        _level.Save.ChangeMoney(1000, "test");
        _level.Run(1);
        Assert.Equal(workshop, _level.Goal);
    }

    [Fact]
    public void TheArrowLeadsToAMonumentOnlyOnceItsBlueprintIsThere()
    {
        _level.BeginTask("Fill_Museum");
        var site = IslandMissionsSet.Instance!.GetResourceReceiversByName("Healing_Monument")[0];
        _level.Run(8);
        Assert.NotEqual(site.Transform.Position, _level.Goal);
        _level.Save.PurchaseBlueprintProduct(site.ProductId);
        _level.Run(1);
        Assert.Equal(site.Transform.Position, _level.Goal);
    }

    [Fact]
    public void TheArrowLeadsToAFossilBeforeTheMonumentThatLacksIt()
    {
        _level.BeginTask("DI_54_Build_Monument");
        _level.Run(5);
        var site = _level.Goal;
        var hero = Location.Instance!.RealPlayerCurrentPosition;
        var part = GameSettings.Instance.GetProductPrice(_level.Site.ProductId + "Blueprint")[0].Type;
        var fossil = Resource.Create(part, hero + 6 * Vector3.UnitX, 1, ResourceBehaviourType.DontDestroy, "test");
        _level.Run(5);
        Assert.Equal(fossil.Transform.Position, _level.Goal);

        fossil.Destroy();
        _level.Run(5);
        Assert.Equal(site, _level.Goal);
    }

    [Fact]
    public void TheCardAsksToJoinThePiecesOfAMonument()
    {
        var go = _level.BeginTask("DI_54_Build_Monument").Find("Go")!;
        _level.Run(5);
        Assert.False(go.IsActive);
        _level.Visit(_level.Site.Transform);
        _level.Run(1);
        Assert.Equal((true, "join_pieces_key"), (go.IsActive, go.GetComponentInChildren<LocalizedTextModule>()!.Key));
    }

    [Fact]
    public void TheArrowStaysAtATreeWhileTheHeroCrossesASiteAndWhileTheWoodFlies()
    {
        _level.BeginTask("Build_Market");
        _level.Visit(_level.Site.Transform);
        _level.Run(8);
        var other = IslandMissionsSet.Instance!.GetResourceReceiversByName("Cell_02")[0];
        _level.Visit(other.Transform);
        _level.Run(1);
        Assert.Equal(Business.Pay, Doings.Current.Business);
        var goal = _level.Goal;
        var tree = _level.World.FindAll<ResourceEmitter>().Find(tree => Vector3.Distance(tree.Transform.Position, goal) < 0.5f);
        Assert.Equal(ResourceType.Wood, tree?.ResourceType);
        tree!.Health = 0;
        _level.Run(1);
        Assert.Equal(goal, _level.Goal);
        _level.Run(1.5f);
        Assert.NotEqual(goal, _level.Goal);
    }

    [Theory]
    [InlineData("DI_51_Dig_Holes")]
    [InlineData("DI_46_Collect_Oysters")]
    public void TheArrowFollowsTheHeroToAnotherOfSeveralLikePlaces(string mission)
    {
        _level.SkipTo(mission);
        new Player(_level).Begin();
        _level.Run(4);
        var first = _level.Goal;
        var other = _level.World.FindAll<BaseResourceEmitter>().Where(IsLike).MaxBy(place => Vector3.Distance(place.Transform.Position, first))!.Transform.Position;
        _level.Warp(other + 3.4f * Vector3.UnitX);        // out of reach
        _level.Run(1);
        Assert.Equal(other, _level.Goal);

        bool IsLike(BaseResourceEmitter place) => place is { Health: > 0, SceneObject.IsActiveInHierarchy: true } && Nearest.CanWalkTo(place.Transform.Position)
            && (place is ResourceHoleEmitter || place is ResourceEmitter { ResourceType: var type } && Needs.Of(type).IsAskedFor);
    }

    [Fact]
    public void TheArrowMakesNoLongWayRoundAFoe()
    {
        _level.SkipTo("UL_Build_AlienFruitFactory");
        new Player(_level).Begin();
        _level.Warp(new Vector3(12, 0, 5.5f));
        var near = Find();
        AIEnemy.Create(AIEnemyType.Ghost, near + new Vector3(3, 0, 4), Quaternion.Identity, disableDrop: true);
        Assert.Equal(near, Find());

        static Vector3 Find() => Nearest.ResourceEmitter(ResourceType.WoodenPlank, includeNonReady: false)!.Transform.Position;
    }

    [Fact]
    public void ATouchOnTheCardOfADoneTaskShowsNoArrow()
    {
        _level.SkipTo("Dynamic-CollectResource-Stone-12");
        new Player(_level).Begin();
        _level.Run(8);
        Assert.NotNull(_level.World.Find<HintArrow>());
        MissionsManager.Instance!.CurrentMission!.ForceComplete();
        _level.World.Ui.Click(_level.World.Find<TaskCard>()!.SceneObject.Find("Task")!.GetComponent<LoomButton>()!);
        _level.Run(0.2f);                // before the next mission begins
        Assert.Null(_level.World.Find<HintArrow>());
    }

    [Fact]
    public void TheArrowLeadsToTheLastFoeOfACamp()
    {
        _level.SkipTo("Destroy_Camp_1");
        var player = new Player(_level);
        player.Begin();
        player.Rest(4);
        Assert.Equal(new Vector3(2, 0, 29), _level.Goal);
        var foes = _level.World.FindAll<AIEnemy>().FindAll(static foe => foe.EntityId.Id.StartsWith("camp1_", StringComparison.Ordinal));
        foreach (var foe in foes.Skip(1))
            foe.Health!.TakeDamage(null, 1e6f, critical: false, respawnAtNearestPoint: false);
        player.Rest(1);
        Assert.Equal(foes[0].Transform.Position, _level.Goal);
    }
}
