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
        Assert.True(level.World.RunUntil(() => PointsTo("RedBridge_2"), 10), "The arrow does not point to the bridge.");

        bridge.Purchase();
        Assert.True(level.World.RunUntil(() => PointsTo("TeaHouse"), 10), "The arrow does not point over the bridge.");

        bool PointsTo(string product) => level.World.Find<HintArrow>() is { } arrow
            && Vector3.Distance(arrow.Goal, IslandMissionsSet.Instance!.Receivers.Single(site => site.ProductId == product).Transform.Position) < 0.1f;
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
}
