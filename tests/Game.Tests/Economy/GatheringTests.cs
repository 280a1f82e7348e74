namespace Tidemark.Game.Tests;

public sealed class GatheringTests
{
    [Fact]
    public void FourBlowsFellAPalmAndItIsBackSoon()
    {
        using var island = new PlayedIsland("/Palm: { prefab: Palm }");
        var palm = island.Get<ResourceEmitter>("Palm");
        var felled = 0;
        palm.Collected += _ => felled++;
        island.WalkTo(0, -1.5f);
        island.Run(0.1f);
        Assert.Equal(75, palm.Health);
        island.Run(2.5f);
        Assert.Equal(1, felled);
        island.Run(1);
        Assert.Equal(4, island.Bag(ResourceType.Wood));

        island.Run(12);
        Assert.True(palm.Busy);
        island.Run(5);
        Assert.False(palm.IsReady());
    }
}
