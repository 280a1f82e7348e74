namespace Tidemark.Game.Tests;

public sealed class HintArrowTests
{
    [Fact]
    public void TheArrowPointsAtThePadAndMakesRoomForWhoStandsOnIt()
    {
        using var level = new PlayedLevel();
        var player = new Player(level);
        player.Begin();
        player.PlayMission();
        player.Rest(4);
        var pad = IslandMissionsSet.Instance!.GetResourceReceiversByName("Cell_01")[0].Transform;
        var arrow = level.World.Find<HintArrow>()!.Transform;
        Assert.InRange((arrow.Position - pad.Position).Length(), 0, 1);
        Assert.Equal(1, arrow.LocalScale.X);

        level.Visit(pad);
        Assert.InRange(arrow.LocalScale.X, 0, 0.1f);
        level.Visit(IslandMissionsSet.Instance.GetResourceReceiversByName("Cell_02")[0].Transform);
        Assert.Equal(1, arrow.LocalScale.X);
    }
}
