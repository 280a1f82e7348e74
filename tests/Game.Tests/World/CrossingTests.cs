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
}
