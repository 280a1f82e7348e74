using Xunit.Abstractions;

namespace Tidemark.Game.Tests;

public sealed class MoonfallowTests(ITestOutputHelper output) : WildRoad(output)
{
    [Fact]
    public void APlayerReapsBetweenTwoTides() => Play("DistantIsland_54_Grain", Missions);
}
