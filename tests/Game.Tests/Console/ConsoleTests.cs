/*
 * Plays the game through a Developer, who works the console by hot key, titles and buttons. The
 * tests hold that an open console stops the game clock and a closed one lets it go, that the
 * game's own fields lose the keyboard to it, and that it can be open during a change of level.
 * Where a level is loaded, RunUntil waits for both its name and the spawned player, as the name
 * alone does not show that play can go on. A LogCapture is made before the Developer, so errors
 * during the start are caught too.
 */
namespace Tidemark.Game.Tests;

/// <summary>The console in the running game.</summary>
public sealed class ConsoleTests
{
    [Fact]
    public void ADeveloperOpensItGivesHimselfGoodsChangesTheLevelAndPlaysOn()
    {
        using var log = new LogCapture();
        using var developer = new Developer();
        developer.PressHotKey();
        Assert.True(developer.Console!.IsOpen);
        var time = developer.World.Clock.Time;
        developer.World.Run(1);
        // The world ran for a second, yet game time stood still because the console is open.
        Assert.Equal(time, developer.World.Clock.Time);

        developer.Choose("Money", "Stone");
        developer.Press("Money", "Add");
        // One press of Add gives 100,000, on top of what a new game starts with.
        Assert.Equal(100_000 + GameSettings.Instance.StartingMoney, developer.Save.GetMoney());
        developer.PressHotKey();
        Assert.False(developer.Console.IsOpen);
        Assert.False(developer.World.Clock.IsPaused);

        developer.PressHotKey();
        developer.Choose("Level", "TestGround");
        developer.Press("Level", "Load");
        Assert.True(developer.World.RunUntil(() => Location.Instance?.LevelName == "TestGround" && Location.WasPlayerSpawned, 10));
        // Loading a level closes the console by itself and must also release the pause; the hot
        // key is not pressed again.
        Assert.False(developer.Console.IsOpen);
        Assert.False(developer.World.Clock.IsPaused);
        // The princess was still speaking.
        developer.Level.HearStory();
        developer.Level.WakeUp();
        var place = developer.Level.Hero.Position;
        developer.Level.Walk(Key.Up, 1);
        Assert.NotEqual(place, developer.Level.Hero.Position);
        Assert.Empty(log.Errors);
    }

    [Fact]
    public void WhatIsTypedIntoItStaysOutOfTheGame()
    {
        using var developer = new Developer();
        developer.Level.HearStory();
        VavazovoScreen.ShowFor(GameSaveData.LevelName);
        developer.World.Run(1);
        var name = UIScreenLayout.FindScreen<VavazovoScreen>()!.GetComponentInChildren<InputField>()!;
        // The field is made interactable by hand, because the test needs it in use at the moment
        // the console opens.
        name.IsInteractable = true;
        name.Edit();
        Assert.True(name.IsEditing);
        ((DevConsole)developer.Console!).Open();
        developer.World.Run(0.1f);
        Assert.False(name.IsEditing);
        // Nor does the console mark a field that is not its own.
        name.IsInteractable = true;
        name.Edit();
        Assert.True(name.IsEditing);
        developer.World.Run(0.1f);
        // "Rim" is the child object that marks the console's focused widget, so its absence shows
        // that the game's field was left alone.
        Assert.Null(name.SceneObject.Find("Rim"));
    }

    [Fact]
    public void NobodyOpensItInANormalRun()
    {
        using var developer = new Developer(isTest: false);
        developer.PressHotKey();
        Assert.Null(developer.Console);
        // Inactive objects are searched as well, so a console that is merely hidden would fail the
        // test.
        Assert.Null(developer.World.Find<ConsoleView>(includeInactive: true));
        Assert.False(developer.World.Clock.IsPaused);
    }

    /// <summary>
    /// The console opens at once, or 0.1 or 0.3 seconds after the restart began, to meet the
    /// transition at different points.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.1f)]
    [InlineData(0.3f)]
    public void ItMayBeOpenedWhileTheLevelChanges(float seconds)
    {
        using var log = new LogCapture();
        using var developer = new Developer("TestGround");
        developer.World.Run(1);
        developer.Level.Game.CurrentLevelName = "Intro_0_ShipDeck";
        developer.Level.Game.RestartLevel(showTransition: true);
        developer.World.Run(seconds);
        developer.PressHotKey();
        Assert.True(developer.Console!.IsOpen);
        developer.World.Run(3);
        developer.PressHotKey();
        // The level is awaited only after the console has closed again, for the game clock stands
        // while it is open.
        Assert.True(developer.World.RunUntil(() => Location.Instance is { LevelName: "Intro_0_ShipDeck" } && Location.WasPlayerSpawned, 5));
        // Opening and closing once more shows that no pause is left over from the change of level.
        developer.PressHotKey();
        developer.PressHotKey();
        Assert.False(developer.World.Clock.IsPaused);
        Assert.Empty(log.Errors);
    }

    [Fact]
    public void ALevelThatDoesNotExistLeadsBackToTheIsland()
    {
        using var log = new LogCapture();
        using var developer = new Developer("TestGround");
        developer.World.Run(1);
        developer.Level.Game.CurrentLevelName = "Atlantis";
        developer.Level.Game.RestartLevel(showTransition: true);
        // An unknown level falls back to GameSaveData.LevelName, and exactly one error names the
        // level that was missing.
        Assert.True(developer.World.RunUntil(() => Location.Instance?.LevelName == GameSaveData.LevelName && Location.WasPlayerSpawned, 10));
        Assert.Contains("Atlantis", Assert.Single(log.Errors), StringComparison.Ordinal);
    }

    [Fact]
    public void TheMissionIsDoneAndTheToolsAreThere()
    {
        using var developer = new Developer();
        developer.Level.HearStory();
        developer.Level.WakeUp();
        developer.PressHotKey();
        developer.Press("Mission", "Complete Current");
        developer.Press("Upgrades", "Unlock All");
        developer.Press("Inventory", "Unlock");
        // The backpack changes as soon as it is picked, while the pet below needs Apply as well.
        developer.Choose("Backpack", "Panda");
        developer.Choose("Pet", "Pig");
        developer.Press("Pet", "Apply");
        developer.Tap(developer.Find<InputFieldView>("Player Level"));
        // Backspace removes the old level before the 7 is typed, and Enter ends the edit.
        developer.Strike(Key.Backspace);
        developer.Write("7");
        developer.Strike(Key.Enter);
        // Closing lets the clock run again, and PressHotKey itself runs the world for 0.6 seconds,
        // so the game has moved on before the results are read.
        developer.PressHotKey();
        Assert.True(MissionsManager.Instance!.CurrentMission!.Condition!.WasPerformed);
        Assert.Equal(1, developer.Save.GetLevel(UpgradeType.SeedTool));
        Assert.Equal(4, developer.Save.GetInventory().Count);
        Assert.Equal(BackpackType.Panda, developer.Save.PlayerCharacterBackpack);
        Assert.Equal(7, developer.Save.PlayerXPLevel);
        Assert.True(Location.Instance!.PlayerCharacter!.GetComponentInChildren<CharacterPetController>()!.IsOnPet);
    }
}
