using System.Numerics;

namespace Tidemark.Game.Tests;

/// <summary>Where a mission has several goals, whoever follows the arrow comes to one of them.</summary>
public sealed class SteadyArrowTests
{
    /// <summary>Each step is the wood that the hero carries, in percent of the dear bridge's price, where he stands, and the bridge under the arrow from then on.</summary>
    public static TheoryData<string, (int Wood, Vector2 Place, int Bridge)[]> Walks => new()
    {
        { "fells trees on his way, until he could pay the dear bridge behind him too", [(7, new(16, 7), 5), (115, new(14, 1), 5), (138, new(13.5f, -0.6f), 5), (138, new(5, -7), 5), (138, new(14, 1), 5)] },
        { "runs on to that one", [(7, new(16, 7), 5), (138, new(14, 15.5f), 9), (138, new(14, 12), 9)] },
        { "has spent what it costs", [(138, new(14, 15.5f), 9), (90, new(14, 15.5f), 9), (65, new(0, -0.5f), 5)] },
    };

    [Theory]
    [MemberData(nameof(Walks))]
    public void TheArrowStaysWithTheBridgeThatItHasChosen(string who, (int Wood, Vector2 Place, int Bridge)[] steps)
    {
        using var level = new PlayedLevel();
        level.SkipTo("DI_53_Five_Bridges");
        foreach (var bridge in (int[])[1, 2, 3, 7])
            level.Save.PurchaseProduct($"RedBridge_{bridge}Purchase");
        level.Restart();
        var player = new Player(level);
        player.Begin();
        player.Rest(4);
        var bridges = Enumerable.Range(1, 10).ToDictionary(static bridge => bridge, static bridge => IslandMissionsSet.Instance!.GetResourceReceiversByName($"RedBridge_{bridge}")[0].Transform);
        var (seen, price) = (new List<int>(), GameSettings.Instance.GetProductPrice("RedBridge_9")[0].Count);
        foreach (var (wood, place, _) in steps)
        {
            level.Save.Backpack.RemoveResource(ResourceType.Sakura, int.MaxValue, "test");
            level.Save.Backpack.AddResource(ResourceType.Sakura, wood * price / 100, "test");
            level.Hero.GetComponent<NavAgent>()!.Warp(new Vector3(place.X, 0, place.Y));
            player.Rest(1);
            // As after a few steps aside to goods that lay there.
            MissionsManager.Instance!.CurrentMission!.Condition!.UpdateHintArrow();
            player.Rest(1);
            seen.Add(bridges.FirstOrDefault(bridge => bridge.Value.Position == level.World.Find<HintArrow>()!.Goal).Key);
        }
        Assert.True(steps.Select(static step => step.Bridge).SequenceEqual(seen), $"Who {who} is led to {string.Join(", ", seen)}.");
    }

    /// <summary>The arrow stays at a felled tree while the hero picks up its wood, and no longer.</summary>
    [Fact]
    public void NobodyIsLedToAStump()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Sell_Wood_1");
        new Player(level).Begin();
        level.Run(3);
        var tree = level.World.FindAll<ResourceEmitter>().MinBy(tree => Vector3.Distance(tree.Transform.Position, level.World.Find<HintArrow>()!.Goal))!;
        level.Hero.GetComponent<NavAgent>()!.Warp(tree.Transform.Position - 1.2f * Vector3.UnitZ);
        Assert.True(level.World.RunUntil(() => tree.Health <= 0, 20));
        level.Run(1);
        level.Save.Backpack.RemoveResource(ResourceType.Wood, int.MaxValue, "test");
        level.Run(3);
        Assert.True(tree.Health <= 0);
        Assert.True(Vector3.Distance(tree.Transform.Position, level.World.Find<HintArrow>()!.Goal) > 2);
    }

    /// <summary>From the second place on another tree is a little nearer to the hero.</summary>
    [Fact]
    public void TheArrowLeavesATreeOnlyWhenTheHeroHasWalkedAwayFromIt()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Build_Market");
        new Player(level).Begin();
        level.Run(8);
        var copse = level.World.FindAll<ResourceEmitter>().Find(static tree => tree.SceneObject.Name == "Copse")!.Transform.Position;
        Assert.Equal([true, true, false], ((Vector3[])[new(2.5f, 0, 8), new(0, 0, 4), new(-1.5f, 0, 4)]).Select(here =>
        {
            level.Hero.GetComponent<NavAgent>()!.Warp(here);
            level.Run(1);
            return level.World.Find<HintArrow>()!.Goal == copse;
        }));
    }

    /// <summary>The distance of a goal is measured on foot, but straight on for fish and animals.</summary>
    [Theory]
    [InlineData(15, 9, false)]
    [InlineData(15, 6, true)]
    [InlineData(4, 1.5f, false)]            // a few steps
    public void OnlyWhatIsVeryMuchNearerIsWorthATurn(float way, float other, bool turns)
    {
        using var level = new PlayedLevel();
        level.SkipTo("Build_Market");
        new Player(level).Begin();
        var hero = level.Hero.Position;
        var (present, near) = (Put(way * Vector3.UnitX), Put(-other * Vector3.UnitX));
        Assert.Equal((near, near), Find(null));
        Assert.Equal(turns ? (near, near) : (present, present), Find(present));

        Transform Put(Vector3 step)
        {
            var place = level.World.CreateObject("Place").AddComponent<Bobbing>().Transform;
            place.Position = hero + step;
            return place;
        }

        (Transform?, Transform?) Find(Transform? goal) => (Nearest.OnFoot([(present, 0), (near, 0)], goal),
            Nearest.Quarry([present.GetComponent<Bobbing>()!, near.GetComponent<Bobbing>()!], goal, static _ => true));
    }

    /// <summary>The tree behind the cliff is near only for a bird, and felled trees grow back while the hero is on his way.</summary>
    [Fact]
    public void TheArrowStaysWithATreeUntilTheHeroIsThere()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Dynamic-PurchaseCell-Cell_P2");
        var player = new Player(level);
        player.Begin();
        level.Save.Backpack.RemoveResource(ResourceType.Wood, int.MaxValue, "test");
        var here = new Vector3(-13, 0, 11.6f);
        foreach (var palm in level.World.FindAll<ResourceEmitter>().Where(palm => palm.ResourceType == ResourceType.Wood && Vector3.Distance(palm.Transform.Position, here) < 10))
        {
            level.Save.SetEmitterReviveTime(palm.StaticObjectId, level.World.Clock.UtcNow.AddSeconds(10));
            palm.Health = 0;
            palm.StartRevive(null);
        }
        level.Warp(here);
        player.Rest(8);
        var goal = level.Goal;
        Assert.Contains(level.World.FindAll<ResourceEmitter>(), palm => palm is { ResourceType: ResourceType.Wood, Health: > 0 } && palm.Transform.Position == goal);
        Assert.InRange(Nearest.MeasureWay(goal), 10, 28);
        player.WalkTo(goal, 3, () => level.Goal != goal);
        Assert.Equal(goal, level.Goal);
    }

    /// <summary>The hero's way to the far tree leads around a cliff, past the other one.</summary>
    [Fact]
    public void TheArrowIsNotTurnedBackToATreeThatIsALittleNearer()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Dynamic-PurchaseCell-Cell_P2");
        new Player(level).Begin();
        var palms = level.World.FindAll<ResourceEmitter>().ConvertAll(static palm => palm.Transform);
        level.Warp(new Vector3(-3.9f, 0, 11.6f));
        level.World.Input.Hold(Key.Up);
        level.Run(0.1f);
        Assert.False(Nearest.IsWorthATurn(At(-13, 19.4f), At(-12, 27)));

        Transform At(float x, float z) => palms.Find(palm => Vector3.Distance(palm.Position, new Vector3(x, 0, z)) < 0.1f)!;
    }

    /// <summary>The camera shows the site, which lacks two logs, and the hero may run on while it turns home.</summary>
    [Fact]
    public void TheArrowLeadsToTreesAsSoonAsTheCameraTurnsHome()
    {
        using var level = new PlayedLevel(platform: new Platform { Window = new HeadlessWindow { Size = new Vector2(1280, 720) } });
        level.SkipTo("Dynamic-PurchaseCell-Cell_01");
        level.Save.Backpack.AddResource(ResourceType.Wood, 6, "test");
        new Player(level).Begin();
        var site = IslandMissionsSet.Instance!.GetResourceReceiversByName("Cell_01")[0].Transform.Position;
        Assert.True(level.World.RunUntil(static () => GameplayCamera.Instance!.IsShowing, 5), "The site is not shown.");
        Assert.Equal(site, level.Goal);
        Assert.True(level.World.RunUntil(static () => GameplayCamera.Instance is { IsAway: true, IsShowing: false }, 5));
        level.Run(0.1f);
        var goal = level.Goal;
        Assert.Contains(level.World.FindAll<ResourceEmitter>(), palm => palm.Transform.Position == goal);
    }

    /// <summary>Other rocks are about as near behind the hill, out of the picture.</summary>
    [Theory]
    [InlineData("Build_TrainingYard", 1.7f, 10.6f)]
    [InlineData("Build_Sawmill", 4.8f, 13.4f)]
    [InlineData("Build_Sawmill", 0, 13)]
    public void TheArrowLeadsToTheRocksInThePicture(string mission, float x, float z)
    {
        using var level = new PlayedLevel(platform: new Platform { Window = new HeadlessWindow { Size = new Vector2(1280, 720) } });
        level.SkipTo(mission);
        var player = new Player(level);
        player.Begin();
        level.Warp(new Vector3(x, 0, z));
        player.Rest(3);
        Assert.InRange(Nearest.Source(ResourceType.Stone, null)!.Position.Z, 21, 23);
    }
}
