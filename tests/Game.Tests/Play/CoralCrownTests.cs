using Xunit.Abstractions;

namespace Tidemark.Game.Tests;

public sealed class CoralCrownTests(ITestOutputHelper output) : RestartedRoad(output)
{
    [Theory]
    [InlineData("Princess_Island", 4)]
    [InlineData("Build_Trader", 4)]
    [InlineData("Build_Fountain", 5)]
    [InlineData("Build_Bridge_Cave", 2)]
    public void APlayerFollowsTheRoadAndStartsTheGameAnewAfterEachMission(string mission, int count) => Play(mission, count);
}
