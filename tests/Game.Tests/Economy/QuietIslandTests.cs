namespace Tidemark.Game.Tests;

public sealed class QuietIslandTests
{
    [Fact]
    public void WhereNothingNewHappensNoMemoryIsTaken()
    {
        using var island = new PlayedIsland("""
            /Palm: { prefab: Palm, at: [3 0 0, 6 0 0] }
            /Patch: { prefab: PumpkinPatch, position: 0 0 1 }
            /House: { prefab: HouseSite, position: 20 0 0 }
            /Mill: { prefab: SawmillSite, position: 40 0 0 }
            /Stall: { prefab: MarketSite, position: -20 0 0 }
            """);
        island.Get<LimitedResourceReceiver>("Mill/Pad").Unlock();
        island.WalkTo(40, -3.1f);
        island.Run(1);
        // He stands before a crop without the tool for it, while the sawmill works.
        island.Hero.SetPower(UpgradeType.Sickle, 0);
        island.WalkTo(0, 0);
        island.Run(3);
        Assert.Equal(0, Memory.TakenBy(() => island.Run(0.5f)));
    }
}
