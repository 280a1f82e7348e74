using Xunit.Abstractions;

namespace Tidemark.Game.Tests;

public sealed class HollowTests(ITestOutputHelper output) : RestartedRoad(output)
{
    [Theory]
    [InlineData("UndergroundLevel", 5)]
    [InlineData("UL_Collect_MagicDust", 5)]
    [InlineData("UL_Open_Snail", 5)]
    [InlineData("UL_Open_Crown", 6)]
    [InlineData("Unlock_Level_Progress_3", 3)]
    public void APlayerWakesTheStarsAndFreesTheTides(string mission, int count) => Play(mission, count);

    [Fact]
    public void TheLiftLeadsDown()
    {
        using var level = new PlayedLevel();
        level.SkipTo("GateToUndergroundLevel");
        level.Save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.WoodenPlank, 60, "test", force: true);
        level.Save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.StoneBrick, 40, "test", force: true);
        var player = new Player(level);
        player.Begin();
        player.PlayMission();
        player.Travel();
        Assert.Equal(GameSaveData.UndergroundLevelName, Location.Instance!.LevelName);
    }
}
