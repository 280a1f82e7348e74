namespace Tidemark.Game.Tests;

public sealed class LighthouseTests
{
    private const string Lighthouse = "/Lighthouse: { prefab: SettlementLighthouseSite }\n/Island: { IslandMissionsSet: { resourceReceivers: ~/* } }\n";

    [Fact]
    public void EachChartIsDearerAndTheKeeperNeedsTimeForTheNext()
    {
        using var island = Build();
        Buy(island, 60, 30);
        var pad = island.Get<EndlessResourceReceiver>("Lighthouse/Building/Charts");
        island.WalkTo(-2.4f, -4.6f);
        Assert.True(island.World.RunUntil(() => island.Bag(ResourceType.Map) == 1, 5));
        Assert.False(pad.SceneObject.IsActive);
        Assert.True(island.Get<CaveTimer>("Lighthouse/Building/Rest").SceneObject.IsActive);

        island.Run(290);
        Assert.False(pad.SceneObject.IsActive);
        island.Run(15);
        Assert.True(pad.SceneObject.IsActive);
        Assert.Equal((75, 38), (pad.GetLeftAmount(ResourceType.Wood), pad.GetLeftAmount(ResourceType.Stone)));
    }

    [Fact]
    public void ALighthouseThatWasAwayMeanwhileWaitsForTheRest()
    {
        using var island = Build();
        Buy(island, 60, 30);
        var (pad, house) = (island.Get<EndlessResourceReceiver>("Lighthouse/Building/Charts"), island.Get<Transform>("Lighthouse/Building").SceneObject);
        island.Run(200);
        house.SetActive(false);
        island.Run(10);
        house.SetActive(true);
        island.Run(80);
        Assert.False(pad.SceneObject.IsActive);
        island.Run(30);
        Assert.True(pad.SceneObject.IsActive);
        Assert.False(island.Get<CaveTimer>("Lighthouse/Building/Rest").SceneObject.IsActive);
    }

    [Fact]
    public void ANewVisitFindsThePadOpenAtTheNextPrice()
    {
        using var island = Build();
        Buy(island, 60, 30);
        using var later = new PlayedIsland(Lighthouse, island.Leave());
        var pad = later.Get<EndlessResourceReceiver>("Lighthouse/Building/Charts");
        Assert.True(pad.SceneObject.IsActive);
        Assert.Equal(75, pad.GetLeftAmount(ResourceType.Wood));
    }

    private static PlayedIsland Build()
    {
        var island = new PlayedIsland(Lighthouse);
        island.Get<UnlockableByResource>("Lighthouse").Purchase();
        island.Run(0.5f);
        return island;
    }

    private static void Buy(PlayedIsland island, int wood, int stone)
    {
        island.Carry(ResourceType.Wood, wood);
        island.Carry(ResourceType.Stone, stone);
        island.WalkTo(-2.4f, -3.1f);
        Assert.True(island.World.RunUntil(() => island.World.Find<EndlessResourceReceiver>() is null, 8), "Nobody sells a chart.");
        island.WalkTo(0, -20);
    }
}
