using Xunit.Abstractions;

namespace Tidemark.Game.Tests;

public sealed class JadewendTests(ITestOutputHelper output) : WildRoad(output)
{
    [Fact]
    public void APlayerCutsHisWayThroughTheThicket() => Play("DistantIsland_52_Bamboo", Missions);
}
