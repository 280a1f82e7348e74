namespace Tidemark.Game.Tests;

public sealed class PurchaseMissionTests
{
    private const string Sites = """
        /Land 1: { prefab: SitePad, EntityId: Cell_01Purchase, LimitedResourceReceiver: { productId: Cell_01 } }
        /Land 2: { prefab: SitePad, position: 20 0, EntityId: Cell_02Purchase, LimitedResourceReceiver: { productId: Cell_02 } }
        /Land 3: { prefab: SitePad, position: 40 0, EntityId: Cell_03Purchase, LimitedResourceReceiver: { productId: Cell_03 } }
        /Far Land: { prefab: SitePad, position: 60 0, EntityId: Cell_05Purchase, LimitedResourceReceiver: { productId: Cell_05 } }
        /Island: { IslandMissionsSet: { resourceReceivers: ~/* } }
        """;

    private const string AnyLand = "AnyPurchaseMissionCondition: { productId: Cell, targetValue: 3 }";

    private static void Buy(PlayedIsland island, int land)
    {
        island.Carry(ResourceType.Wood, 60);
        island.Carry(ResourceType.Stone, 60);
        island.WalkTo((land - 1) * 20, 0);
        island.Run(4);
    }

    [Fact]
    public void NoMoreLandIsAskedForThanCanBeBought()
    {
        using var trial = new MissionTrial(AnyLand, scene: Sites, prepare: island => Buy(island, 1));
        // The fourth piece opens with the first.
        Assert.Equal("0/3", trial.State);
        Buy(trial.Island, 2);
        Buy(trial.Island, 3);
        Assert.Equal(("2/3", 2), (trial.State, trial.ArrowMoves));

        // After a restart one more is still asked for.
        using var later = new MissionTrial(AnyLand, scene: Sites, save: trial.Island.Leave());
        Assert.Equal("2/3", later.State);
        Assert.Equal(60, later.Condition.GetCameraFocus(null)!.Position.X);
    }

    [Theory]
    [InlineData(true, "0/0 done")]
    [InlineData(false, "1/1 done")]
    public void LandThatWasBoughtBeforeIsNotAskedForAgain(bool isNew, string state)
    {
        using var trial = new MissionTrial("AnyPurchaseMissionCondition: { productId: Cell_01, strongName: true }", isKept: false, isNew, Sites, island => Buy(island, 1));
        Assert.Equal((state, 1), (trial.State, trial.Performances));
    }

    [Fact]
    public void AHalfBuiltHouseStandsThereAsThePlayerComesBack()
    {
        using var level = new PlayedLevel(GameSaveData.LevelName);
        level.SkipTo("Build_House");
        new Player(level).Begin();
        level.Run(5);
        level.Restart();
        Assert.True(IslandMissionsSet.Instance!.GetResourceReceiversByName("House")[0].SceneObject.IsActiveInHierarchy);
    }

    [Fact]
    public void WithoutAnIslandTheNumberStays()
    {
        using var trial = new MissionTrial(AnyLand);
        Assert.Equal("0/3", trial.State);
    }

    [Fact]
    public void SitesOnAnotherIslandCountFromTheStart()
    {
        using var trial = new MissionTrial("MultyPurchaseMissionCondition: { targetValue: 3, productIds: [Cell_01Purchase, Cell_02Purchase, Cell_03Purchase] }",
            prepare: island => island.Save.PurchaseProduct("Cell_02Purchase"));
        Assert.Equal("1/3", trial.State);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void OneOfSeveralSitesTellsWhatItLacksUnderTheArrow(int count, bool tells)
    {
        var scene = Sites.Replace("resourceReceivers: ~/*", "resourceReceivers: ~/*, missionLinks: ~/*")
            + "\n/Trial: { IslandMissionLink: { interactableObjects: [~/Land 1, ~/Land 2] } }";
        using var trial = new MissionTrial($"MultyPurchaseMissionCondition: {{ targetValue: {count} }}", scene: scene);
        var goal = trial.Condition.GetCameraFocus(null);
        Assert.Equal(tells ? goal : null, trial.Condition.WantedSite?.CameraTarget);
    }

    [Theory]
    [InlineData(90, "Short")]
    [InlineData(120, "Long")]
    public void OfSeveralSitesTheOneThatHeCanPayIsShown(int wood, string site)
    {
        const string Scene = """
            /Long: { prefab: SitePad, position: 0 6, EntityId: RedBridge_10Purchase, LimitedResourceReceiver: { productId: RedBridge_10 } }
            /Short: { prefab: SitePad, position: 0 -12, EntityId: RedBridge_1Purchase, LimitedResourceReceiver: { productId: RedBridge_1 } }
            /Trial: { IslandMissionLink: { interactableObjects: [~/Long, ~/Short] } }
            /Island: { IslandMissionsSet: { resourceReceivers: ~/*, missionLinks: ~/* } }
            """;
        using var trial = new MissionTrial("MultyPurchaseMissionCondition: { targetValue: 2 }", scene: Scene);
        trial.Island.Carry(ResourceType.Sakura, wood);
        Assert.Equal(site, trial.Condition.GetCameraFocus(null)!.SceneObject.Name);
    }

    [Fact]
    public void TheArrowLeadsToAHoleUntilThereAreFossilsForAMonument()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Fill_Museum");
        new Player(level).Begin();
        level.Run(8);
        var museum = level.Hero.Transform;
        Assert.NotNull(FindGoal().GetComponent<ResourceHole>());
        foreach (var part in GameSettings.Instance.GetProductPrice(GameSettings.Instance.MonumentBlueprintDescriptions[0].BlueprintProductId))
            level.Save.AddResource(ResourceStorage.PlayerStorageName, part.Type, part.Count, "test");
        Assert.Same(museum, FindGoal());

        Transform FindGoal() => MissionsManager.Instance!.CurrentMission!.Condition!.GetCameraFocus(museum)!;
    }

    [Theory]
    [InlineData("PurchaseMissionCondition:")]
    [InlineData("MultyPurchaseMissionCondition: { targetValue: 2 }")]
    [InlineData("PurchaseHomeStorePlaceMissionCondition: HomeRaftPurchase")]
    public void ASiteThatIsPaidInPartIsAStepHalfDone(string condition)
    {
        var scene = Sites.Replace("resourceReceivers: ~/*", "resourceReceivers: ~/*, missionLinks: ~/*") + "\n/Trial: { IslandMissionLink: { interactableObjects: [~/Land 1, ~/Land 2] } }";
        using var trial = new MissionTrial(condition, scene: scene);
        var site = trial.Island.Get<LimitedResourceReceiverBase>("Land 1");
        foreach (var part in site.ResourceSets)
            site.ResourceStorage.AddResource(part.Type, part.Count / 2);
        trial.Condition.GetCameraFocus(null);
        Assert.Equal(site.GetFillAmount(), trial.Condition.BegunShare);
        Assert.InRange(trial.Condition.BegunShare, 0.1f, 0.9f);
    }

    [Fact]
    public void TheExperienceOfASiteIsPaidWithItsMission()
    {
        const string Scene = "/House: { prefab: HouseSite }\n/Trial: { IslandMissionLink: { interactableObjects: ~/House } }\n/Island: { IslandMissionsSet: { resourceReceivers: ~/*, missionLinks: ~/* } }";
        using var trial = new MissionTrial("PurchaseMissionCondition:", scene: Scene);
        Assert.Equal(30, trial.Condition.Experience);
        trial.Island.Carry(ResourceType.Wood, 15);
        trial.Island.WalkTo(0, -3.1f);
        trial.Island.Run(4);
        Assert.Equal(("1/1 done", 30, 0), (trial.State, trial.Save.TutorialXP, trial.Save.XP));

        using var later = new MissionTrial("PurchaseMissionCondition:", isKept: false, scene: Scene, save: trial.Island.Leave());
        Assert.Equal("1/1 done", later.State);
    }

    [Theory]
    [InlineData("Vintage_Carpet_Round", "0/1", "1/1 done")]
    [InlineData("Floor_Stone", "0/1", "1/1 done")]
    [InlineData("No_Such_Thing", "1/1 done", "1/1 done")]
    public void WhateverStandsAtHomeCounts(string product, string before, string after)
    {
        using var trial = new MissionTrial($"PlaceHomeProductMissionCondition: {product}");
        trial.Island.Run(1);
        Assert.Equal(before, trial.State);
        var room = trial.Save.GetRoom(HomeRoomType.DefaultRoom);
        room.InteriorObjects["Vintage_Carpet_Round"] = new ObjectPose();
        room.Floor = "Floor_Stone";
        trial.Island.Run(1);
        Assert.Equal(after, trial.State);
    }
}
