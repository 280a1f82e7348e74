using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class LanternFolkTests
{
    [Fact]
    public void TheyGatherAndMineForWhoeverHasFreedThem()
    {
        using var log = new LogCapture();
        using var level = new PlayedLevel("UndergroundLevel");
        level.Save.IntroWasPassed = true;
        foreach (var product in (string[])["Cell_U1", "Cell_U2", "Cell_U3", "Cell_U6", "RubyMine"])
            level.Save.PurchaseProduct(product + "Purchase");
        level.Restart();
        level.Run(1);
        var folk = level.World.FindAll<SettlementWorkersHandler>();
        var jobs = folk[0].SupportedWorkerTypes.Where(folk[0].IsResourceCollectorUnlocked);
        Assert.Equal([AIResourceCollectorType.StalagmiteCollector, AIResourceCollectorType.MalachiteCollector, AIResourceCollectorType.MushroomCollector, AIResourceCollectorType.RubyCollector], jobs);

        folk[0].SwitchResourceCollector(AIResourceCollectorType.StalagmiteCollector);
        folk[1].SwitchResourceCollector(AIResourceCollectorType.RubyCollector);
        var store = level.Save.GetStorage("HollowStorehouse");
        Assert.True(level.World.RunUntil(() => store.GetResource(ResourceType.Stalagmite) > 0, 180), "Nothing comes into the store.");
        Assert.Contains(level.World.FindAll<WorldResourceCounter>(), tag => tag.ResourceType == ResourceType.Stalagmite && tag.Count > 0);
        Assert.NotNull(folk[1].LinkedSpecialMine);
        Assert.Empty(log.Errors);
    }

    [Fact]
    public void WhoeverComesToTheirEmptyStoreHearsWhatItIsFor()
    {
        using var level = new PlayedLevel("UndergroundLevel");
        level.Save.IntroWasPassed = true;
        level.Save.PurchaseProduct("Cell_U3Purchase");
        level.Restart();
        level.WakeUp();
        var (hero, store) = (level.Hero.GetComponent<NavAgent>()!, level.World.Find<ResourceStorehouse>()!);
        var counter = store.SceneObject.Find("Counter")!.Transform.Position;

        bool Speaks(float before = 0)
        {
            hero.Warp(counter - 5 * Vector3.UnitZ);
            level.Run(5);
            hero.Warp(counter - before * Vector3.UnitZ);
            return level.World.RunUntil(() => level.World.Find<Message>() is not null, 2);
        }

        Assert.Equal((true, true), (Speaks(), Speaks(before: 1.3f)));        // from above he seems to stand on its dashes there
        level.Save.GetStorage("HollowStorehouse").AddResource(ResourceType.Stalagmite, 400, "test");
        Assert.False(Speaks());
    }

    [Fact]
    public void TheyLeaveToTheHeroWhatHisTaskAsksFor()
    {
        using var level = new PlayedLevel();
        level.SkipTo("UL_Open_Snail");
        var player = new Player(level);
        player.Begin();
        Assert.True(Needs.Of(ResourceType.Mushroom).IsAskedFor);
        var house = level.World.FindAll<SettlementWorkersHandler>()[0];
        house.SwitchResourceCollector(AIResourceCollectorType.MushroomCollector);
        var worker = house.ResourceCollector!;
        var mushroom = level.World.FindAll<AIResourceSource>().Where(source => source.ResourceType == ResourceType.Mushroom)
            .MinBy(source => Vector3.Distance(source.Transform.Position, worker.Transform.Position))!.GetComponentInParent<ResourceEmitter>()!;
        // The worker is on his way already. The hero stands beside it and strikes nothing.
        level.Run(0.5f);
        level.Hero.GetComponent<NavAgent>()!.Warp(mushroom.Transform.Position - 4 * Vector3.UnitZ);
        level.Run(12);
        Assert.Equal(mushroom.InitialHealth, mushroom.Health);
    }
}
