/*
 * Plays the wild-island missions through Player and checks how they end. The theory hands a
 * mission and a count to Play of the base class, which skips there, plays that many in a row and
 * checks the error log and the waits between rewards. The two facts drive a PlayedLevel
 * themselves, because they look at something beside the mission: who is up, and what the save
 * holds.
 */
using Xunit.Abstractions;

namespace Tidemark.Game.Tests;

/// <summary>Frostwake from the landing to its last mission in pieces that run side by side, and a stretch of each other island.</summary>
public sealed class WildIslandTests(ITestOutputHelper output) : WildRoad(output)
{
    [Theory]
    [InlineData("DistantIsland_49_Winter", 4)]
    [InlineData("DI_49_Thaw_Sailor", 3)]
    [InlineData("DI_49_Clear_Cave", 1)]
    [InlineData("DI_49_Thaw_Mammoth", 2)]
    [InlineData("DI_49_Build_Monument", 2)]
    [InlineData("DI_50_Water_Field_2", 1)]
    [InlineData("DI_51_Close_Grave_1", 1)]
    public void APlayerDoesWhatNobodyElseAsksOfHim(string mission, int count) => Play(mission, count);

    [Fact]
    public void WhoseGraveIsShutLiesDownAndNobodyFollows()
    {
        using var level = new PlayedLevel();
        level.SkipTo("DI_51_Close_Grave_1");
        bool IsAnybodyUp() => AIEnemyFactory.Instance.ActiveProducts.Any(sleeper => sleeper is { Type: AIEnemyType.Zombie1, IsAlive: true });
        var hasRisen = false;
        // The callback ticks the world itself and looks right after each tick, so a sleeper who is
        // up only for a moment still sets hasRisen.
        var player = new Player(level, world =>
        {
            world.Tick();
            hasRisen |= Location.WasPlayerSpawned && IsAnybodyUp();
        });
        player.Begin();
        Assert.False(hasRisen);
        player.PlayMission();
        Assert.True(hasRisen);
        Assert.False(IsAnybodyUp());
        player.Rest(6);
        Assert.False(IsAnybodyUp());
    }

    [Fact]
    public void AFossilIsKeptHoweverSoonHeLeaves()
    {
        using var level = new PlayedLevel();
        level.SkipTo("DI_50_Clear_Camp");
        var player = new Player(level);
        player.Begin();
        player.PlayMission();
        // Nothing runs between the mission and the restart, so the fossil must already be in the
        // save.
        level.Restart();
        Assert.Equal(1, level.Save.GetResource(ResourceStorage.PlayerStorageName, ResourceType.FossilHieroglyph1));
    }
}
