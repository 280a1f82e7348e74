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
}
