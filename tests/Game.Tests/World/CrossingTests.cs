using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class CrossingTests
{
    [Fact]
    public void TheArrowFirstLeadsToTheMissingBridge()
    {
        using var level = new PlayedLevel();
        level.SkipTo("DI_53_Build_TeaHouse");
        new Player(level).Begin();
        var bridge = level.World.FindAll<UnlockableByResource>().Single(site => site.Receiver is { ProductId: "RedBridge_2" });
        Assert.True(level.World.RunUntil(() => PointsTo(level, "RedBridge_2"), 10), "The arrow does not point to the bridge.");

        bridge.Purchase();
        Assert.True(level.World.RunUntil(() => PointsTo(level, "TeaHouse"), 10), "The arrow does not point over the bridge.");
    }

    [Fact]
    public void TheArrowLeadsBackToABridgeThatWasBegun()
    {
        using var level = new PlayedLevel();
        level.SkipTo("DI_53_Clear_Camp");
        new Player(level).Begin();
        level.World.FindAll<UnlockableByResource>().Single(site => site.Receiver is { ProductId: "RedBridge_2" }).Purchase();
        Assert.True(level.World.RunUntil(() => PointsTo(level, "RedBridge_5"), 10), "The arrow does not point to the nearest bridge.");

        Begin("RedBridge_4");
        level.Run(2);
        Assert.True(PointsTo(level, "RedBridge_5"), "The arrow points to a bridge that leads elsewhere.");
        Begin("RedBridge_3");
        Assert.True(level.World.RunUntil(() => PointsTo(level, "RedBridge_3"), 10), "The arrow does not point to the bridge that was begun.");

        static void Begin(string product) => Site(product).ResourceStorage.AddResource(ResourceType.SakuraPlank, 1);
    }

    [Fact]
    public void EveryBridgeOfTheLakeJoinsTwoShores()
    {
        using var level = new PlayedLevel("DistantIsland_53_Sakura");
        var bridges = level.World.FindAll<UnlockableByResource>().FindAll(static site => site.GetComponent<Crossing>() is not null);
        Assert.Equal(11, bridges.Count);
        foreach (var bridge in bridges)
        {
            var planks = bridge.Object.Transform;
            var (near, far) = (planks.TransformPoint(-5.2f * Vector3.UnitZ), planks.TransformPoint(5.2f * Vector3.UnitZ));
            Assert.False(CanCross(), $"There is a way without {bridge.SceneObject.Name}.");
            bridge.SetActive(true);
            Assert.True(CanCross(), $"Nobody gets over {bridge.SceneObject.Name}.");
            bridge.SetActive(false);

            bool CanCross() => level.World.Navigation.CanReach(near, far, 0.5f, NavMeshLayerMask.Walkable);
        }
    }

    private static LimitedResourceReceiverBase Site(string product) => IslandMissionsSet.Instance!.Receivers.Single(site => site.ProductId == product);

    private static bool PointsTo(PlayedLevel level, string product) =>
        level.World.Find<HintArrow>() is { } arrow && Vector3.Distance(arrow.Goal, Site(product).Transform.Position) < 0.1f;
}
