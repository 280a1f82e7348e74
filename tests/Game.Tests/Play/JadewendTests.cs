using System.Numerics;
using Xunit.Abstractions;

namespace Tidemark.Game.Tests;

public sealed class JadewendTests(ITestOutputHelper output) : WildRoad(output)
{
    [Fact]
    public void APlayerCutsHisWayThroughTheThicket() => Play("DistantIsland_52_Bamboo", Missions);

    [Fact]
    public void WhoseBackpackIsFullCutsHisWayOutOfTheThicketToo()
    {
        using var level = new PlayedLevel();
        level.SkipTo("DistantIsland_52_Bamboo");
        var player = new Player(level);
        player.Begin();
        level.Save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.Wood, 100_000, "test");
        foreach (var place in (ReadOnlySpan<Vector3>)[new(-12.9f, 0, 2.5f), new(7, 0, 4), new(14, 0, 6)])
        {
            level.Hero.GetComponent<NavAgent>()!.Warp(place);
            player.Rest(1);
            level.World.Input.Hold(Key.Up);
            Assert.True(player.Stand(() => level.Hero.Position.Z > place.Z + 6, 10), $"He is caught at {level.Hero.Position}.");
            level.World.Input.Release(Key.Up);
        }
    }
}
