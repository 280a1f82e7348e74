namespace Tidemark.Game.Tests;

public sealed class SightTests
{
    [Fact]
    public void APlaceWhereTheHeroIsWantedIsNeitherHiddenNorInTheSea()
    {
        var content = GameContent.With(("Meadow.scene.yaml", """
            /Camera: { prefab: LevelCamera }
            /Level: { Ground: Lawn, Look: IslandDay, NavSurface, Location: { navMeshSurfaces: ., playerCharacterSpawnPoint: ~/Arrival, levelMusic: ShoreAir } }
            /Arrival: { position: 0 -4, PlayerCharacterSpawnPoint: { fixedPosition: true } }
            /Shed: { prefab: HouseSite, position: -15 0 }
            /Before: { prefab: TradePad, position: -15 -8 }
            /Behind: { prefab: TradePad, position: -15 3.4 }
            /Stall: { prefab: TradePad, position: 5 0 }
            /Beside: { prefab: TradePad, position: 8 1.4 }
            /Above: { prefab: TradePad, position: 5 1.4 }
            /Sunken: { prefab: TradePad, position: 0 40 }
            """));
        Assert.Equal(
            [
                "Meadow.scene.yaml(6,1): 'Shed' hides this from the player, who looks down from the south. Move one of them.",
                "Meadow.scene.yaml(9,1): The sign of 'Stall' lies over this. Move one of them.",
                "Meadow.scene.yaml(10,1): This lies in the sea. Move it onto the land.",
            ], content.Check().Where(error => error.Line > 1).Select(error => error.ToString()));
    }
}
