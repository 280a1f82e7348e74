/*
 * Plays a level in which showing the link Build_SettlementHut1 makes a settler child go, and
 * checks that she stays active while the hero is near her and is inactive after he has walked off.
 */
namespace Tidemark.Game.Tests;

public sealed class MissionLinkTests
{
    [Fact]
    public void NobodyVanishesBeforeThePlayersEyes()
    {
        using var level = new PlayedLevel();
        level.SkipTo("CompleteCave_3");
        level.Restart();
        level.WakeUp();
        var girl = level.World.FindAll<AINPC>().Find(static person => person.Type == AINPCType.Settler_Child_03)!.Transform;
        level.Visit(girl);
        level.Run(3);
        level.World.FindAll<IslandMissionLink>().Find(static link => link.Id == "Build_SettlementHut1")!.Show();
        level.Run(2);
        Assert.True(girl.SceneObject.IsActiveInHierarchy);
        level.WalkTo(0, 5);
        level.Run(2);
        Assert.False(girl.SceneObject.IsActiveInHierarchy);
    }
}
