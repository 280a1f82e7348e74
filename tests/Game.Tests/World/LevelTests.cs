using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class LevelTests
{
    private const string Reef = """
        /Screen: { prefab: LevelScreen }
        /Camera: { prefab: LevelCamera }
        /Pools: { prefab: ResourcePools }
        /Effects: { prefab: CustomVfxFactory }
        /Hero: { PlayerCharacterFactory: Hero }
        /Floor: { NavArea: { size: 40 1 40 }, NavSurface: }
        /Level: { Location: { navMeshSurfaces: ~/Floor, playerCharacterSpawnPoint: ~/Arrival } }
        /Arrival: { position: 3 0 4, PlayerCharacterSpawnPoint: { fixedPosition: true } }

        """;

    [Fact]
    public void OneLevelMakesRoomForTheNextAndAFailedOneLeadsBack()
    {
        using var level = new PlayedLevel("Level", content: [("Reef.scene.yaml", Reef), ("Bare.scene.yaml", "/Nothing:\n")]);
        using var log = new LogCapture();
        // The second wish waits for the first change to end.
        level.Game.CurrentLevelName = "Bare";
        level.Game.RestartLevel(showTransition: true);
        level.Run(0.1f);
        level.Game.RestartLevel(showTransition: true);
        Assert.True(level.World.RunUntil(() => level.Game.CurrentLevelName == "Level" && Location.WasPlayerSpawned, 10));
        Assert.Contains(log.Errors, error => error.Contains("'Bare' cannot be loaded"));
        level.Run(3);

        level.Game.CurrentLevelName = "Reef";
        level.Game.RestartLevel(showTransition: true);
        Assert.True(level.World.RunUntil(() => Location.Instance?.LevelName == "Reef" && Location.WasPlayerSpawned, 5));
        Assert.Null(level.World.FindScene("Level"));
        level.Run(3);
        Assert.False(level.World.Find<SplashTransitionBackground>(includeInactive: true)!.Enabled);
        Assert.Equal(new Vector3(3, 0, 4), level.Hero.Position);
        Assert.Equal("Level", level.Save.LastIslandLocation);
    }

    [Fact]
    public void WithoutAnyLevelThePlayerIsToldWhy()
    {
        var folder = Directory.CreateTempSubdirectory("tidemark-").FullName;
        using var log = new LogCapture();
        using var world = new World(GameContent.Shared, new DateTime(2030, 1, 1), new Platform { DataFolder = folder });
        world.SceneLoaded += scene => _ = scene.Name == "Level" ? throw new IOException("The disk is broken.") : scene;
        GameStart.Begin("Level");
        Assert.True(world.RunUntil(() => world.State<GameStart>().Failure is not null, 5));
        Assert.Contains(log.Errors, error => error.Contains("'Level' cannot be loaded"));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.1f)]
    public void WhoLetsGoOfHisKeysWhileTheLevelsChangeSeesNoStick(float held)
    {
        using var level = new PlayedLevel("Level", content: [("Reef.scene.yaml", Reef)]);
        level.Game.CurrentLevelName = "Reef";
        level.Game.RestartLevel(showTransition: true);
        level.World.Input.Hold(Key.Up);
        Assert.True(level.World.RunUntil(() => level.World.FindScene("Reef") is not null, 5));
        level.Run(held);
        level.World.Input.Release(Key.Up);
        level.Run(3);
        Assert.False(Joystick.Instance!.SceneObject.Find("Ring")!.IsActive);
    }

    [Fact]
    public void WhoPullsTheStickWhileTheLevelsChangeWalksOn()
    {
        using var level = new PlayedLevel("Level", content: [("Reef.scene.yaml", Reef)]);
        level.HearStory();
        level.WakeUp();
        var place = level.World.Platform.Window.Size / 3;
        level.World.Input.PressPointer(PointerChange.Mouse, place);
        level.Run(0.1f);
        level.World.Input.MovePointer(PointerChange.Mouse, place with { Y = 2 * place.Y });
        level.Run(0.1f);
        Assert.True(Joystick.Instance!.Direction.Y > 0.9f);
        level.Game.CurrentLevelName = "Reef";
        level.Game.RestartLevel(showTransition: true);
        Assert.True(level.World.RunUntil(() => Location.Instance?.LevelName == "Reef" && Location.WasPlayerSpawned && level.Hero.Position.Z > 6, 8));
    }

    [Fact]
    public void WhoPressesWhileAScreenFadesAwayWalksAsSoonAsItHasGone()
    {
        using var level = new PlayedLevel("Level");
        level.HearStory();
        level.WakeUp();
        SettingsScreen.Show(new SettingsScreen.Input());
        level.Run(1);
        level.World.Ui.Click(UIScreenLayout.FindScreen<SettingsScreen>()!.SceneObject.Find("Panel/Close")!.GetComponent<Button>()!);
        var place = level.World.Platform.Window.Size / 3;
        level.World.Input.PressPointer(PointerChange.Mouse, place);
        level.World.Input.MovePointer(PointerChange.Mouse, place with { Y = 2 * place.Y });
        level.Run(0.1f);
        Assert.Equal(0, Joystick.Instance!.Direction.Y);
        level.Run(1);
        Assert.True(Joystick.Instance!.Direction.Y > 0.9f);
    }

    [Fact]
    public void TheFreedPrincessKeepsTheHeroCompany()
    {
        using var level = new PlayedLevel("Level");
        Assert.Null(Location.Instance!.Princess);
        level.Save.PrincessWasEscaped = true;
        level.Restart();
        Assert.True(Vector3.Distance(Location.Instance!.Princess!.Transform.Position, level.Hero.Position) < 3);
    }

    [Fact]
    public void AMissionThatIsDoneAlreadyPaysAfterTheFirstMove()
    {
        using var level = new PlayedLevel("Level");
        level.HearStory();
        level.WakeUp();
        level.Save.SetTutorialStateValue("Dynamic-CollectResource-Wood-5", 5);
        level.Restart();
        var card = level.World.Find<TaskCard>(includeInactive: true)!;
        level.Run(2);
        Assert.Equal((false, 0f), (card.IsPerformed, card.GetComponent<Group>()!.Alpha));
        level.WakeUp();
        Assert.Equal((true, 1f), (card.IsPerformed, card.GetComponent<Group>()!.Alpha));
    }

    [Fact]
    public void WhoUsesAScreenBeforeHisFirstStepHasBegunToPlay()
    {
        using var level = new PlayedLevel("Level");
        level.HearStory();
        // Else he would never get up from the beach.
        Assert.False(level.Session.IsRunning);
        level.WakeUp();
        level.Restart();
        SettingsScreen.Show(new SettingsScreen.Input());
        level.Run(2);
        Assert.False(level.Session.IsRunning);
        level.World.Ui.Click(UIScreenLayout.FindScreen<SettingsScreen>()!.SceneObject.Find("Panel/Close")!.GetComponent<Button>()!);
        level.Run(1);
        Assert.True(level.Session.IsRunning);
    }

    [Fact]
    public void WhoIsToldAStoryWhereHeArrivesPlaysWhenHeHasHeardIt()
    {
        using var level = new PlayedLevel();
        level.HearStory();
        level.WakeUp();
        (level.Save.HollowStoryWasShown, level.Save.AfterHollowStoryWasShown) = (true, false);
        level.Game.RestartLevel(showTransition: true);
        Assert.True(level.World.RunUntil(() => level.World.Find<StartReverieScreen>() is not null, 5));
        level.Run(4);
        Assert.False(level.Session.IsRunning);
        level.HearStory();
        level.Run(2);
        Assert.True(level.Session.IsRunning);
    }

    [Fact]
    public void WhoGivesAJobBeforeHisFirstStepGetsHisReward()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Assign_Worker_1");
        level.Restart();
        level.Run(2);
        var settler = level.World.Find<SettlementWorkersHandler>()!.ResourceCollector!.Transform;
        Assert.True(level.World.RunUntil(() => Visits(settler), 5), "Nobody offers to talk to the settler.");
        Assert.False(level.Session.IsRunning);
        level.World.Ui.Click(level.World.Find<WorkerControlButton>()!.GetComponentInChildren<LoomButton>()!);
        level.Run(1);
        level.World.Ui.Click(level.World.Find<WorkerTypeItem>()!.GetComponentInChildren<LoomButton>()!);
        Assert.True(level.World.RunUntil(() => level.World.Find<TaskCard>() is { IsTurned: true }, 3), "The card does not turn.");

        bool Visits(Transform place)
        {
            level.Visit(place);
            return level.World.Find<WorkerControlButton>() is { IsSeen: true };
        }
    }

    [Fact]
    public void NothingIsDrawnBehindAWholePageUntilItGoes()
    {
        using var level = new PlayedLevel("Level");
        var page = level.World.Instantiate(level.World.Content.FindPrefab("Page")!);
        level.Run(0.1f);
        Assert.False(GameplayCamera.Instance!.Camera.Enabled);
        page.GetComponent<Group>()!.Alpha = 0.9f;
        level.Run(0.1f);
        Assert.True(GameplayCamera.Instance!.Camera.Enabled);
        page.GetComponent<Group>()!.Alpha = 1;
        level.Run(0.1f);
        level.World.Destroy(page);
        level.Run(0.1f);
        Assert.True(GameplayCamera.Instance!.Camera.Enabled && level.Game.HudManager.Canvas.Enabled);
    }

    [Fact]
    public void EachWorkerPaysOutWhatHeProducedWhileThePlayerWasAway()
    {
        using var level = new PlayedLevel("Level");
        var storage = level.Save.GetStorage("Storehouse");
        storage.ResourcesLimit = 90;
        var workers = level.Save.GetSettlementWorkerContainer("Level");
        workers.LinkResourceCollectorToHouse("Ann", AIResourceCollectorType.WoodCollector, "House1");
        workers.LinkResourceCollectorToHouse("Bob", AIResourceCollectorType.WoodCollector, "House2");
        level.World.ReportPause(true);
        level.World.Clock.SkipCalendar(TimeSpan.FromMinutes(10));
        level.World.ReportPause(false);
        // Six a minute each; what has no room stays with them.
        Assert.Equal((90, 15, 15), (storage.GetResource(ResourceType.Wood), level.Save.GetResource("Ann", ResourceType.Wood), level.Save.GetResource("Bob", ResourceType.Wood)));
    }

    [Theory]
    [InlineData(ResourceStorage.ContainerStorageName, 0)]
    [InlineData(ResourceStorage.CrystalPortal, 0)]
    [InlineData("Elsewhere", 1)]
    public void APortalStoneThatIsNowhereComesBackOnce(string place, int restored)
    {
        using var level = new PlayedLevel("Level");
        level.Save.RedPortalStoneWasFound = true;
        level.Save.AddResource(place, ResourceType.PortalStoneRed, 1, "test", force: true);
        for (var start = 0; start < 2; start++)
        {
            level.Restart();
            Assert.Equal(restored, level.Save.GetResource(ResourceStorage.PlayerStorageName, ResourceType.PortalStoneRed));
        }
    }

    [Fact]
    public void AStepOfTheIslandSumsUpWhatThePlayerDid()
    {
        using var level = new PlayedLevel("Level");
        level.Save.ClearIslandStepData();
        level.Save.ChangeCurrency((int)Currency.Money, 50, "test");
        level.Save.ChangeCurrency((int)Currency.Money, -20, "test");
        level.Save.AddEnemyKilled(AIEnemyType.Slime);
        var step = level.Save.IslandStepData;
        Assert.Equal((50, 20, 1), (step.IncommingCurrency[ResourceType.Money], step.OutcommingCurrency[ResourceType.Money], step.EnemyKillCountCount));
    }
}
