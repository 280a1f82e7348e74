using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class PopupTests
{
    private static PlayedIsland Visit(string scene)
    {
        var island = new PlayedIsland(scene);
        LoneScene.Prepare();                                // with the texts
        island.World.Tick();
        return island;
    }

    private static string? Text(PlayedIsland island) => island.Popups.Count == 0 ? null : island.Popups[^1].GetComponentInChildren<Text>()!.Value;

    [Fact]
    public void ASiteTellsWhereItsGoodsGrow()
    {
        using var island = Visit("""
            /House: { prefab: HouseSite }
            /Palm: { prefab: Palm, position: 20 0 }
            /Island: { IslandMissionsSet: { resourceReceivers: ~/*, resourceEmitters: ~/* } }
            """);
        island.WalkTo(0, -3.1f);
        island.Run(0.5f);
        Assert.Equal(MessageInfoType.BaseButton, Assert.Single(island.Popups).Type);
        island.WalkTo(0, -20);
        island.Run(0.5f);
        Assert.Empty(island.Popups);

        // Who brings some needs no advice until he has paid it and stands there with nothing.
        island.Carry(ResourceType.Wood, 1);
        island.WalkTo(0, -3.1f);
        island.Run(0.5f);
        Assert.Empty(island.Popups);
        island.Run(3);
        Assert.Single(island.Popups);
        island.WalkTo(0, -20);
        island.Run(3);
        Assert.Empty(island.Popups);
    }

    [Fact]
    public void ASiteNamesTheMonumentWhoseBlueprintItLacks()
    {
        using var island = Visit("/Place: { prefab: StoneMiningMonumentSite }");
        island.WalkTo(0, -2.2f);
        island.Run(0.5f);
        Assert.Equal("Hall of tools\n<b>The museum has the blueprint</b>", Text(island));
    }

    [Fact]
    public void NobodyIsToldOfRocksThatHeSeesNorWhileHeFights()
    {
        using var level = new PlayedLevel(platform: new Platform { Window = new HeadlessWindow { Size = new Vector2(540, 1170) } });
        level.SkipTo("Build_FlagStuff");
        new Player(level).Begin();
        level.Save.Backpack.RemoveResource(ResourceType.Stone, int.MaxValue, "test");
        foreach (var foe in Enemy.ActiveEnemies.ToList())
            foe.SceneObject.SetActive(false);
        level.Hero.GetComponent<NavAgent>()!.Warp(MissionsManager.Instance!.CurrentMission!.Condition!.WantedSite!.Transform.Position);
        level.Run(4);
        Assert.Empty(Tips());
        foreach (var rock in level.World.FindAll<ResourceEmitter>().Where(rock => rock.ResourceType == ResourceType.Stone && Vector3.Distance(rock.Transform.Position, level.Hero.Position) < 20))
            rock.Health = 0;
        level.Run(2);
        Assert.False(Assert.Single(Tips()).IsWaiting);
        AIEnemy.Create(AIEnemyType.Slime, level.Hero.Position + new Vector3(2, 0, -1), Quaternion.Identity, disableDrop: true);
        level.Run(0.5f);
        Assert.DoesNotContain(Tips(), static tip => !tip.IsWaiting);

        static IEnumerable<MessageInfo> Tips() => MessageInfoFactory.Instance.ActiveProducts.Where(static popup => popup.Type == MessageInfoType.BaseButton);
    }

    [Fact]
    public void ASiteWithoutItsBlueprintTellsWhoHasItOnceThatIsSold()
    {
        using var island = Visit("""
            /Works: { prefab: StoneFactorySite }
            /Lab: { prefab: SettlementResearchLabSite, position: 30 0 }
            /Island: { IslandMissionsSet: { resourceReceivers: ~/* } }
            """);
        island.WalkTo(0, -3.1f);
        island.Run(0.5f);
        Assert.Single(island.Popups);
        Assert.Contains("A later task brings the blueprint", Text(island));
        island.WalkTo(0, -20);
        island.Save.CurrentTutorial = "Buy_Blueprint_StoneFactory";
        island.Run(0.5f);
        island.WalkTo(0, -3.1f);
        island.Run(0.5f);
        Assert.Contains("The research lab has the blueprint", Text(island));
        island.WalkTo(0, -20);
        island.Save.PurchaseBlueprintProduct("StoneFactory");
        island.Run(0.5f);
        island.WalkTo(0, -3.1f);
        island.Run(0.5f);
        Assert.DoesNotContain(island.Popups, popup => popup.GetComponentInChildren<Text>()!.Value.Contains("blueprint", StringComparison.Ordinal));
    }

    [Fact]
    public void AFullStorehouseSaysSoUntilSomethingIsTaken()
    {
        using var village = new Village();
        var store = village.Save.GetStorage("Storehouse");
        store.AddResource(ResourceType.Wood, store.GetAvailablePlace(ResourceType.Wood), "test");
        village.Get<NavAgent>("Hero").Warp(new Vector3(3.6f, 0, 1));
        village.Run(0.5f);
        Assert.Contains("The storehouse is full", MessageInfoFactory.Instance.ActiveProducts[^1].GetComponentInChildren<Text>()!.Value);
        store.RemoveResource(ResourceType.Wood, 1, "test");
        village.Run(0.5f);
        Assert.Empty(MessageInfoFactory.Instance.ActiveProducts);
    }

    [Fact]
    public void APopupGoesWithItsPlace()
    {
        using var island = Visit("/Place: { layer: PlayerTrigger, SphereCollider: { radius: 2, isTrigger: true }, MessageInfoHandler: }");
        island.WalkTo(0, 0);
        island.Run(0.5f);
        Assert.Single(island.Popups);
        island.Get<Transform>("Place").SceneObject.SetActive(false);
        island.Run(0.5f);
        Assert.Empty(island.Popups);
    }

    /// <summary>A hero without a shovel who has fought on soft sand, stops there again or presses Space, still wonders why he does not dig.</summary>
    [Fact]
    public void WhoStandsOnSoftSandIsToldWhatHeLacksHoweverLate()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Build_DigCamp");
        new Player(level).Begin();
        foreach (var foe in Enemy.ActiveEnemies.ToList())
            foe.SceneObject.SetActive(false);
        var fight = new AirPlace(AirRank.Speech) { Room = new Rect(Vector2.Zero, level.World.Platform.Window.Size), IsTaken = true };
        Airspace.Current.Add(fight);
        IslandDropManager<ResourceHole>.Instance!.Renew();
        level.Hero.GetComponent<NavAgent>()!.Warp(DigHoleMissionLogic.FindNearest()!.Transform.Position);
        level.Run(12);
        Assert.False(IsTold());
        fight.IsTaken = false;
        level.Run(1);
        Assert.True(IsTold());
        foreach (var key in (Key[])[Key.Up, Key.Space])
        {
            level.Run(8);
            Assert.False(IsTold());
            level.Walk(key, 0.1f);
            level.Run(1);
            Assert.True(IsTold(), $"{key} asks for nothing.");
        }

        static bool IsTold() => MessageInfoFactory.Instance.ActiveProducts.Any(static tip => !tip.IsWaiting
            && tip.GetComponentInChildren<Text>()!.Value.Contains(LocalizationService.Instance.GetLocalizedString("shovel_name_key"), StringComparison.Ordinal));
    }

    [Fact]
    public void TheTipAboutDiamondsGoesWhenHeHasDug()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Dig_Hole_1");
        new Player(level).Begin();
        var hole = DigHoleMissionLogic.FindNearest()!.HoleEmitter;
        level.Visit(hole.Transform);
        Assert.Contains(Tips(), IsThere);
        Assert.True(level.World.RunUntil(() => hole.Health == 0, 10));
        level.Run(1);
        Assert.DoesNotContain(Tips(), IsThere);

        IEnumerable<string> Tips() => MessageInfoFactory.Instance.ActiveProducts.Select(static popup => popup.GetComponentInChildren<Text>()!.Value);
        static bool IsThere(string tip) => tip.Contains(LocalizationService.Instance.GetLocalizedString("diamond_collect_tip_key"), StringComparison.Ordinal);
    }

    [Fact]
    public void OneTipWaitsForTheOtherAndKeepsOffTheMissionsCard()
    {
        using var island = Visit("""
            /First: { position: -6 0, layer: PlayerTrigger, SphereCollider: { radius: 2, isTrigger: true }, MessageInfoHandler: { anchor: . } }
            /Second: { position: -6 0, layer: PlayerTrigger, SphereCollider: { radius: 2, isTrigger: true }, MessageInfoHandler: { anchor: . } }
            /Hud: { Canvas:, /Card: { Box: { anchor: LeftEdge, size: 300 0 }, HudPatch: } }
            """);
        island.WalkTo(-6, 0);
        island.Run(0.5f);
        Assert.Equal([false, true], island.Popups.Select(popup => popup.IsWaiting).Order());
        island.Popups.First(popup => !popup.IsWaiting).Destroy();
        island.Run(0.5f);
        var tip = Assert.Single(island.Popups);
        Assert.False(tip.IsWaiting);
        var place = new AirPlace(AirRank.Tip);
        place.Follow(tip.GetComponent<Box>()!);
        Assert.False(HudPatch.AnyCovers(place.Room));
        Assert.True(new Rect(System.Numerics.Vector2.Zero, island.World.Platform.Window.Size).Contains(place.Room.Center));
    }

    [Fact]
    public void WhatAMissionSaysStaysUntilItTakesItBack()
    {
        using var island = Visit("/Task: { ShowMessageMissionAction: { message: ok_key, anchor: . }, HideMessageMissionAction: . }");
        island.Get<HideMessageMissionAction>("Task").Execute();
        island.Get<ShowMessageMissionAction>("Task").Execute();
        island.Run(5);
        Assert.Single(MessageFactory.Instance.ActiveProducts);
        island.Get<HideMessageMissionAction>("Task").Execute();
        island.Run(1);
        Assert.Empty(MessageFactory.Instance.ActiveProducts);
    }

    [Fact]
    public void WhoHasLeftSaysNothingAndHoldsUpNobody()
    {
        using var island = Visit("/Giant: { active: false }\n/Task: { MessageHandler: { text: giant_talk_key, anchor: ~/Giant } }");
        var isOver = false;
        island.Get<MessageHandler>("Task").ShowMassage(() => isOver = true);
        island.Run(0.5f);
        Assert.True(isOver);
        Assert.Empty(MessageFactory.Instance.ActiveProducts);
    }

    private sealed class Village : PlayedScene
    {
        public Village() : base(GameContent.Shared)
        {
            Scene = World.LoadScene("SampleSettlement");
            LoneScene.Prepare();
            Run(0.5f);
        }
    }
}
