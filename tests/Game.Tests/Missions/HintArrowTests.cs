using System.Numerics;

namespace Tidemark.Game.Tests;

/// <summary>Where the arrow hangs, and when it is seen.</summary>
public sealed class HintArrowTests
{
    /// <summary>The player sees the arrow over the plate, and holds the key for that side.</summary>
    [Theory]
    [InlineData("DI_47_Build_HuntTool")]
    [InlineData("DI_48_Build_BreadFactory")]
    public void WhoRunsTowardsAnArrowBehindAHouseComesToIt(string mission)
    {
        using var level = new PlayedLevel();
        level.SkipTo(mission);
        new Player(level).Begin();
        foreach (var part in level.Task.WantedGoods)
            level.Save.Backpack.AddResource(part.Type, part.Count, "test");
        var site = level.Task.WantedSite!;
        level.Warp(site.Transform.Position + new Vector3(0, 0, 6));
        level.Run(1);
        level.World.Input.Hold(Key.Down);
        Assert.True(level.World.RunUntil(() => site.Targets.Count > 0, 5), $"{level.Hero.Position - site.Transform.Position}");
    }

    [Fact]
    public void TheArrowPointsAtThePadAndGivesWayToTheHeroOnIt()
    {
        using var level = new PlayedLevel();
        var player = new Player(level);
        player.Begin();
        player.PlayMission();
        level.Save.Backpack.AddResource(ResourceType.Wood, 20, "test");
        player.Rest(4);
        var pad = IslandMissionsSet.Instance!.GetResourceReceiversByName("Cell_01")[0].Transform;
        var arrow = level.World.Find<HintArrow>()!.Transform;
        Assert.InRange((arrow.Position - pad.Position).Length(), 0, 1.5f);      // over the little flag
        Assert.Equal(1, arrow.LocalScale.X);

        // Who stops a step too early is told to go on until he takes that step by himself. He sees the price only where he is served.
        var load = level.Save.Backpack.GetResource(ResourceType.Wood);
        player.WalkTo(pad.Position - 3.2f * Vector3.UnitZ);
        player.Rest(0.8f);
        Assert.Equal((null, 1f), (Airspace.Current.Site?.ProductId, arrow.LocalScale.X));
        Assert.InRange(level.Save.Backpack.GetResource(ResourceType.Wood), load, 100);
        player.WalkTo(pad.Position - 2.1f * Vector3.UnitZ);
        player.Rest(0.4f);
        Assert.Equal("Cell_01", Airspace.Current.Site?.ProductId);
        Assert.InRange(arrow.LocalScale.X, 0, 0.1f);
        player.Rest(2);
        Assert.True(level.Save.Backpack.GetResource(ResourceType.Wood) < load);
    }

    /// <summary>An arrow over something else would seem to point at what the camera shows.</summary>
    [Fact]
    public void TheArrowGivesWayWhileTheCameraShowsSomethingElse()
    {
        using var level = new PlayedLevel();
        var player = new Player(level);
        player.Begin();
        player.PlayMission();
        player.Rest(4);
        var arrow = HintArrow.Create(level.Hero.Position + 1.5f * Vector3.UnitX).Transform;
        level.Run(2);
        Assert.Equal(1, arrow.LocalScale.X);
        var other = level.World.CreateObject("Rocks").Transform;
        other.Position = level.Hero.Position - 7 * Vector3.UnitX;
        GameplayCamera.Instance!.FocusTarget(level.World.Find<GameSession>()!, other, 0, 2);
        level.Run(0.3f);
        Assert.True(GameplayCamera.Instance!.IsShowing);
        Assert.InRange(arrow.LocalScale.X, 0, 0.1f);
    }

    [Fact]
    public void TheArrowIsSeenAStepTooFarFromAPalm()
    {
        using var level = new PlayedLevel();
        var player = new Player(level);
        player.Begin();
        player.WalkTo(level.World.Find<ToolResource>()!.Transform.Position);
        player.Rest(4);
        var arrow = level.World.Find<HintArrow>()!;
        Assert.Contains(level.World.FindAll<ResourceEmitter>(), palm => palm.Transform.Position == arrow.Goal);
        var away = Vector3.Normalize((level.World.Find<PlayerCharacter>()!.Transform.Position - arrow.Goal) with { Y = 0 });
        var aside = Vector3.Cross(Vector3.UnitY, away);
        // Who has walked past it does not take the last step by himself.
        player.WalkTo(arrow.Goal + 2.9f * away - 3 * aside);
        player.WalkTo(arrow.Goal + 2.9f * away + 0.6f * aside);
        player.Rest(2);
        Assert.Equal(0, level.Save.Backpack.GetResource(ResourceType.Wood));
        Assert.Equal(1, arrow.Transform.LocalScale.X);
    }

    /// <summary>The top of a high tree is out of the picture then, and the hero is too near for the compass.</summary>
    [Theory]
    [InlineData("Dynamic-CollectResource-Wood-5")]
    [InlineData("Dynamic-PurchaseCell-Cell_01")]
    [InlineData("Dynamic-CollectResource-Stone-12")]
    [InlineData("Dynamic-CollectResource-Sakura-20")]
    public void TheArrowIsSeenWhileItsGoalIsOutOfReach(string mission)
    {
        using var level = new PlayedLevel(platform: new Platform { Window = new HeadlessWindow { Size = new Vector2(1280, 720) } });
        level.SkipTo(mission);
        var player = new Player(level);
        player.Begin();
        if (level.World.Find<ToolResource>() is { } axe)
            player.WalkTo(axe.Transform.Position);
        player.Rest(4);
        var arrow = level.World.Find<HintArrow>()!;
        foreach (var away in (float[])[2.9f, 3.4f])
        {
            level.Warp(arrow.Goal - away * Vector3.UnitZ);
            player.Rest(2);
            Assert.Equal(1, arrow.Transform.LocalScale.X);
            var seen = GameplayCamera.Instance!.Camera.WorldToScreen(arrow.GetComponentInChildren<Model>()!.Bounds.Center);
            Assert.True(new Rect(Vector2.Zero, new Vector2(1280, 720)).Contains(new Vector2(seen.X, seen.Y)), $"The arrow hangs out of the picture at {seen}.");
        }
    }

    /// <summary>The goal is close below the hero in the picture, so an arrow over it would hide him.</summary>
    [Theory]
    [InlineData("Dynamic-CollectResource-WinterTree-20", 3)]
    [InlineData("DI_53_Clear_Camp", 2.3f)]
    public void TheArrowDoesNotCoverTheHeroBehindItsGoal(string mission, float away)
    {
        using var level = new PlayedLevel(platform: new Platform { Window = new HeadlessWindow { Size = new Vector2(1280, 720) } });
        level.SkipTo(mission);
        level.Save.Backpack.AddResource(ResourceType.Sakura, GameSettings.Instance.GetProductPrice("RedBridge_2")[0].Count, "test", force: true);
        var player = new Player(level);
        player.Begin();
        player.Rest(6);
        var arrow = level.World.Find<HintArrow>()!;
        level.Warp(arrow.Goal + away * Vector3.UnitZ);
        player.Rest(3);
        Assert.True(arrow.Transform.LocalScale.X > 0.4f, "There is no arrow.");
        var (camera, shape) = (GameplayCamera.Instance!.Camera, arrow.GetComponentInChildren<Model>()!.Bounds);
        var (middle, feet) = (camera.WorldToScreen(shape.Center), camera.WorldToScreen(level.Hero.Position));
        Assert.True(middle.Y < feet.Y - 0.5f * Airspace.Current.Metre, $"The arrow at {middle} covers him at {feet}.");
    }

    [Fact]
    public void TheArrowDoesNotCoverTheHeroWhoFellsAPalmFromBehind()
    {
        using var level = new PlayedLevel(platform: new Platform { Window = new HeadlessWindow { Size = new Vector2(1280, 720) } });
        var player = new Player(level);
        player.Begin();
        player.WalkTo(level.World.Find<ToolResource>()!.Transform.Position);
        player.Rest(4);
        var arrow = level.World.Find<HintArrow>()!;
        level.Warp(arrow.Goal + new Vector3(0.5f, 0, 2.9f));
        player.Rest(1);
        Assert.True(arrow.Transform.LocalScale.X > 0.4f, "No arrow leads to the palm.");
        level.World.Input.Hold(Key.Down);
        level.Run(0.2f);
        level.World.Input.Release(Key.Down);
        Assert.True(level.World.RunUntil(static () => Doings.Current.Business == Business.Work, 3));
        level.Run(0.4f);
        Assert.InRange(arrow.Transform.LocalScale.X, 0, 0.1f);
    }

    /// <summary>The arrow leans back, to where the wall stands.</summary>
    [Fact]
    public void TheArrowAtADoorIsNotCoveredByTheHouse()
    {
        using var level = new PlayedLevel(platform: new Platform { Window = new HeadlessWindow { Size = new Vector2(1280, 720) } });
        level.SkipTo("Upgrade_Axe_4");
        level.Save.ChangeMoney(1000, "test");
        var player = new Player(level);
        player.Begin();
        player.Rest(8);
        var arrow = level.World.Find<HintArrow>()!;
        level.Warp(arrow.Goal - 4 * Vector3.UnitZ);
        player.Rest(2);
        var (eye, shape) = (GameplayCamera.Instance!.Camera.Transform.Position, arrow.GetComponentInChildren<Model>()!.Bounds);
        var walls = IslandMissionsSet.Instance!.GetResourceReceiversByName("House")[0].GetComponentInParent<UnlockableByResource>()!.Object.GetComponentsInChildren<Model>();
        Assert.NotEmpty(walls);
        foreach (var part in (Vector3[])[shape.Min, shape.Center, shape.Max])
            Assert.DoesNotContain(walls, wall => Hides(wall, part));

        bool Hides(Model wall, Vector3 part)
        {
            var (start, end) = (0f, 1f);
            return wall.Bounds.Cut(eye, part - eye, ref start, ref end);
        }
    }

    [Fact]
    public void TheArrowIsNotHiddenForLongByTheCardsOfAKitchen()
    {
        using var level = new PlayedLevel();
        level.SkipTo("UL_Open_Crown");
        var player = new Player(level);
        player.Begin();
        var kitchen = Assert.Single(level.World.FindAll<ResourceProcessingFactory>(), factory => factory.TargetResourceType == ResourceType.Syrup);
        player.WalkTo(kitchen.Transform.Position - 3.4f * Vector3.UnitZ);
        var arrow = HintArrow.Create(kitchen.Transform.Position + new Vector3(4.9f, 0, -3.6f)).Transform;
        player.Rest(2);
        Assert.InRange(arrow.LocalScale.X, 0, 0.1f);
        player.Rest(2);
        Assert.Equal(1, arrow.LocalScale.X);
    }

    [Fact]
    public void TheArrowPointsAtAPlantWhereALampWillStand()
    {
        using var level = new PlayedLevel("DistantIsland_52_Bamboo");
        var bamboo = level.World.FindAll<ResourceEmitter>().Find(static plant => plant.GetComponentInParent<UnlockableByResource>() is not null)!;
        var way = level.World.CreateObject("Way").AddComponent<FocusCameraMissionAction>();
        way.SetTarget(bamboo.Transform, static place => place);
        way.TryShowHints();
        Assert.Equal(bamboo.Transform.Position, level.World.FindAll<HintArrow>()[^1].Goal);
    }

    [Fact]
    public void TheArrowHopsOverWhatTheCameraShows()
    {
        using var level = new PlayedLevel("TestGround");
        var way = level.World.CreateObject("Way").AddComponent<FocusCameraMissionAction>();
        foreach (var x in (float[])[4, -4])
        {
            var tree = level.World.CreateObject("Tree").Transform;
            tree.Position = new Vector3(x, 0, 0);
            way.SetTarget(tree, static place => place);
            way.Execute();
            Assert.Equal(tree.Position, Assert.Single(level.World.FindAll<HintArrow>()).Goal);
        }
    }

    [Fact]
    public void TheArrowHangsRightOverATower()
    {
        using var level = new PlayedLevel();
        level.SkipTo("DI_48_Destroy_Camp");
        var player = new Player(level);
        player.Begin();
        player.Rest(4);
        var arrow = level.World.Find<HintArrow>()!;
        var tower = level.World.FindAll<EnemyBuilding>().MinBy(tower => Vector3.Distance(tower.Transform.Position, arrow.Goal))!;
        Assert.InRange(arrow.Transform.Position.Y - tower.GetComponentsInChildren<Model>().Max(model => model.Bounds.Max.Y), 0, 0.5f);
    }

    /// <summary>A foe stands up only after the arrow has come.</summary>
    [Theory]
    [InlineData("DI_47_Kill_StoneGolem")]
    [InlineData("DI_50_Clear_Camp")]
    public void TheArrowHangsOverTheHeadOfAFoe(string mission)
    {
        using var level = new PlayedLevel();
        level.SkipTo(mission);
        var player = new Player(level);
        player.Begin();
        player.Rest(6);
        var arrow = level.World.Find<HintArrow>()!;
        var foe = level.World.FindAll<AIEnemy>().MinBy(foe => Vector3.Distance(foe.Transform.Position, arrow.Goal))!;
        Assert.InRange(arrow.Transform.Position.Y - foe.GetComponentsInChildren<Model>().Max(model => model.Bounds.Max.Y), -0.3f, 0.5f);
    }

    [Fact]
    public void TheArrowLeavesTheRingToTheFight()
    {
        using var level = new PlayedLevel();
        level.SkipTo("DI_47_Kill_StoneGolem");
        var player = new Player(level);
        player.Begin();
        player.Rest(4);
        level.Warp(new Vector3(-7, 0, 24));
        player.Rest(0.5f);
        Assert.InRange(level.World.Find<HintArrow>()!.Transform.LocalScale.X, 0, 0.1f);
    }
}
