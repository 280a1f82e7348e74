namespace Tidemark.Game.Tests;

public sealed class BackButtonTests
{
    [Fact]
    public void WhoIsOpenWaitsOnceForTheBackButton()
    {
        using var log = new LogCapture();
        using var world = TestWorld.Create();
        var (controller, page) = (new InputSystemBackButtonController(), new Page());
        controller.Add(page);
        controller.Add(page);
        Assert.Equal((1, "The handelr page already exists in queue."), (controller.Count, Assert.Single(log.Warnings)));
        controller.Remove(page);
        Assert.Equal(0, controller.Count);
    }

    [Fact]
    public void EscapeLeavesWhatIsInFrontAndThenAsksToLeaveTheGame()
    {
        var (pressed, isStarting) = (0, true);
        using var level = new PlayedLevel(prepare: world => world.SceneLoaded += _ => pressed += isStarting ? Press(world) : 0);
        Assert.True(pressed > 0);
        isStarting = false;
        Assert.Null(level.World.Find<ExitGameScreen>());
        level.HearStory();
        level.WakeUp();
        InventoryScreen.Show(new InventoryScreen.Parameters([]));
        level.Run(0.5f);
        StoreScreen.Show(new StoreScreen.Parameters());
        level.Run(2);
        Assert.Equal([typeof(InventoryScreen), typeof(StoreScreen)], Open());
        // A remark goes by itself, so he means the page.
        NotEnough.Locked("upgrade_locked_key");
        level.Run(0.2f);
        Press(level.World);
        level.Run(1);
        Assert.Equal([typeof(InventoryScreen)], Open());
        Press(level.World);
        level.Run(1);
        Assert.Empty(Open());
        // What has come in meanwhile is not lost with it.
        WelcomeBackScreen.Show(new WelcomeBackScreen.Parameters([new(ResourceType.Wood, 5)]));
        level.Run(0.5f);
        Press(level.World);
        level.Run(3);
        Assert.Equal((0, 5), (Open().Count(), level.Save.GetResource(ResourceStorage.PlayerStorageName, ResourceType.Wood)));
        Press(level.World);
        level.Run(1);
        Assert.Equal([typeof(ExitGameScreen)], Open());
        Press(level.World);
        level.Run(1);
        Assert.Empty(Open());
        SettingsScreen.Show(new SettingsScreen.Input(SettingsScreen.Mode.Pause));
        level.Run(0.5f);
        // Who plays with the mouse alone asks there.
        level.World.Ui.Click(UIScreenLayout.FindScreen<SettingsScreen>()!.SceneObject.Find("Panel/Parts/Links/Quit")!.GetComponent<LoomButton>()!);
        level.Run(0.5f);
        Assert.Equal([typeof(SettingsScreen), typeof(ExitGameScreen)], Open());
        Press(level.World);
        level.Run(1);
        Press(level.World);
        level.Run(1);
        Assert.Equal((0, false), (Open().Count(), level.World.Clock.IsPaused));

        IEnumerable<Type> Open() => UIScreenLayout.Screens.Select(screen => screen.GetType());
        static int Press(World world)
        {
            world.Input.Hold(Key.Escape);
            world.Input.Release(Key.Escape);
            return 1;
        }
    }

    /// <summary>The player has stopped at a door by accident, and wants to walk on.</summary>
    [Theory]
    [InlineData(Key.Escape)]
    [InlineData(Key.Backspace)]
    public void APageThatStillOpensIsLeftAsSoonAsItIsThere(Key key)
    {
        using var level = new PlayedLevel();
        level.HearStory();
        level.WakeUp();
        InventoryScreen.Show(new InventoryScreen.Parameters([]));
        level.Run(0.2f);
        var page = UIScreenLayout.FindScreen<InventoryScreen>()!;
        Assert.False(page.Interactable);
        level.World.Input.Hold(key);
        level.World.Input.Release(key);
        level.Run(1);
        Assert.Empty(UIScreenLayout.Screens);
    }

    /// <summary>The player did not ask for the offer. But if another page has just closed, he may have meant that one.</summary>
    [Theory]
    [InlineData(Key.Escape, false)]
    [InlineData(Key.Backspace, false)]
    [InlineData(Key.Escape, true)]
    [InlineData(Key.Backspace, true)]
    public void AnOfferThatStillOpensIsRefusedUnlessAnotherPageHasJustClosed(Key key, bool hasJustClosed)
    {
        using var level = new PlayedLevel();
        level.HearStory();
        level.WakeUp();
        if (hasJustClosed)
        {
            InventoryScreen.Show(new InventoryScreen.Parameters([]));
            level.Run(1);
            UIScreenLayout.FindScreen<InventoryScreen>()!.Close();
            Assert.True(level.World.RunUntil(static () => UIScreenLayout.IsClear, 1));
        }
        BackpackScreen.Show(new BackpackScreen.Input(BackpackType.Panda, Places: 50));
        level.Run(0.1f);
        level.World.Input.Hold(key);
        level.World.Input.Release(key);
        level.Run(1);
        Assert.Equal(hasJustClosed, UIScreenLayout.IsOpen<BackpackScreen>());
    }

    /// <summary>The player reached for Escape while the page was still there.</summary>
    [Fact]
    public void EscapeForAPageThatGoesByItselfDoesNotAskToLeaveTheGame()
    {
        using var level = new PlayedLevel();
        level.HearStory();
        level.WakeUp();
        InventoryScreen.Show(new InventoryScreen.Parameters([]));
        level.Run(1);
        UIScreenLayout.FindScreen<InventoryScreen>()!.Close();
        level.Run(0.05f);
        Assert.NotEmpty(UIScreenLayout.Screens);
        Press();
        Assert.True(level.World.RunUntil(static () => UIScreenLayout.IsClear, 1));
        level.Run(0.5f);
        Press();
        Assert.True(UIScreenLayout.IsClear);
        level.Run(1);
        Press();
        Assert.True(UIScreenLayout.IsOpen<ExitGameScreen>());
        level.Run(1);
        // This one he leaves himself, so he means the next press.
        Press();
        Assert.True(level.World.RunUntil(static () => UIScreenLayout.IsClear, 1));
        Press();
        Assert.True(UIScreenLayout.IsOpen<ExitGameScreen>());

        void Press()
        {
            level.World.Input.Hold(Key.Escape);
            level.World.Input.Release(Key.Escape);
            level.World.Tick();
        }
    }

    [Fact]
    public void OnlyWhatIsPassedOnReachesTheNext()
    {
        using var world = TestWorld.Create();
        var controller = world.CreateObject("Back").AddComponent<LegacyBackButtonController>();
        var (under, over) = (new Page(), new Page { PassesOn = true });
        controller.Add(under);
        controller.Add(over);
        Assert.True(controller.PropagateBackButtonPressed());
        Assert.Equal((1, 1), (under.Presses, over.Presses));
        controller.Remove(under);
        Assert.False(controller.PropagateBackButtonPressed());
        controller.IsEnabled = false;
        Assert.True(controller.PropagateBackButtonPressed());
        Assert.Equal((1, 2), (under.Presses, over.Presses));
    }

    private sealed class Page : IBackButtonHandler
    {
        public int Presses { get; private set; }
        public bool PassesOn { get; init; }

        public void OnBackButtonPressed(IBackButtonPressedEventArgs args)
        {
            Presses++;
            if (PassesOn)
                args.PassThrough();
        }

        public override string ToString() => "page";
    }
}
