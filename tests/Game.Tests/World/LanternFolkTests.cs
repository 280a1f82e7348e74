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
}
