using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class PrologueTests
{
    private static string? Place => Location.Instance?.LevelName;

    [Fact]
    public void ANewPlayerComesThroughTheNightAndWakesWithNothing()
    {
        using var log = new LogCapture();
        using var level = new PlayedLevel(hasPrologue: true);
        var player = new Player(level);
        Assert.Equal("Intro_1_IslandCaveEntering", Place);
        player.Begin();
        player.WalkTo("IntroBridge/Pad");
        player.Rest(3);
        Assert.True(player.Shows("IntroBridge/Bridge"));
        player.LeaveBy(new Vector3(0, 0, 14.8f));

        Assert.Equal("Intro_2_Cave", Place);
        player.LeaveBy(new Vector3(0, 0, 19.6f));

        Assert.Equal("Intro_3_Dungeon", Place);
        player.WalkTo("Button");
        player.Rest(3);
        player.LeaveBy(new Vector3(0, 0, 15.6f));

        Assert.Equal("Intro_4_1_Castle_Entering", Place);
        player.LeaveBy(new Vector3(6.4f, 0, 9.8f));
        Assert.Equal("Intro_4_2_Castle_Room", Place);
        Assert.False(player.Shows("East/Hint"));
        player.LeaveBy(new Vector3(-6.4f, 0, 9.8f));

        Assert.Equal("Intro_4_3_Castle_Exit", Place);
        player.WalkTo("Buttons/West");
        player.WalkTo("Buttons/East");
        player.Rest(3);
        player.LeaveBy(new Vector3(0, 0, 14));

        Assert.Equal("Intro_4_IslandPier", Place);
        player.WalkTo(new Vector3(0, 0, -6));
        Assert.True(Location.Instance!.PlayerCharacter!.IsOnPet);
        var quay = new Vector3(3.9f, 0, 11.4f);
        player.WalkTo(quay, isOver: () => PlayerBoat.Instance is { Active: true });
        Assert.True(player.Shows("Boat/Sway/Hull/Pig"));
        player.LeaveBy(quay);

        Assert.Equal("Level", Place);
        Assert.Equal(0, level.Save.Backpack.ResourcesTotal);
        Assert.False(level.Save.IntroWasPassed);
        player.Begin();
        Assert.True(level.Save.IntroWasPassed);
        Assert.Empty(log.Errors);
    }

    /// <summary>A player who has broken one jug tries them all.</summary>
    [Fact]
    public void WhateverLooksBrittleBreaks()
    {
        var content = GameContent.Shared;
        var brittle = new[] { "Barrel", "Crate", "Vase", "VaseBlue" }.Select(content.Find<ModelRecipe>).ToList();
        var things =
            from file in content.ReadFiles()
            let name = Path.GetFileName(file.Path).Split('.')
            where name[0].StartsWith("Intro_", StringComparison.Ordinal) && name[1] == "scene"
            from model in content.FindScene(name[0])!.GetComponentsInChildren<Model>(includeInactive: true)
            where brittle.Contains(model.Shape)
            select model;
        Assert.NotEmpty(things);
        Assert.Empty(things.Where(model => model.GetComponentInParent<ResourceEmitter>(includeInactive: true) is null).Select(model => model.SceneObject.Path));
    }

    [Fact]
    public void TheFightOnTheDeckEndsInTheSea()
    {
        using var level = new PlayedLevel("Intro_0_ShipDeck", hasPrologue: true);
        var player = new Player(level);
        player.Begin();
        // The crabs come to him; then an arm breaks through the hatch.
        Assert.True(player.Wait(() => !player.Shows("Hatch/Whole"), 60));
        player.WalkTo(new Vector3(0, 0, -2.4f));
        Assert.True(player.Wait(() => player.Shows("Arm"), 90));
        player.WalkTo(new Vector3(-2.6f, 0, -1), isOver: () => Location.Instance!.PlayerCharacter!.Transform.Parent?.SceneObject.Name == "Fallen");
        Assert.True(player.Wait(() => Place == "Intro_1_IslandCaveEntering", 10));
    }
}
