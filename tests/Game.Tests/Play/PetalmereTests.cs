using Xunit.Abstractions;

namespace Tidemark.Game.Tests;

public sealed class PetalmereTests(ITestOutputHelper output) : WildRoad(output)
{
    [Fact]
    public void APlayerDrawsHisOwnMapOfBridges() => Play("DistantIsland_53_Sakura", Missions);
}
