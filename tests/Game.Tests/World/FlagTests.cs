using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class FlagTests
{
    private const string Homeshore = "Level";
    private const string Pole = """
        /Buttons: { Canvas:, FlagNameScreenButtonFactory: FlagNameButton }
        /Pole: { prefab: FlagStuffSite, position: 0 0 0 }
        """;

    private static PlayedIsland Begin(string scene = "")
    {
        var island = new PlayedIsland(scene);
        LoneScene.Prepare();
        return island;
    }

    private static VavazovoScreen Open(PlayedIsland island)
    {
        VavazovoScreen.ShowFor(Homeshore);
        island.Run(0.6f);
        return UIScreenLayout.FindScreen<VavazovoScreen>()!;
    }

    private static void Choose(PlayedIsland island, VavazovoScreen screen, VavazovoFlagPartType part, Predicate<VavazovoButtonData> choice)
    {
        island.World.Ui.Click(screen.GetComponentsInChildren<VavazovoFlagPartButton>().Find(tab => tab.TypeFlags == part)!.Button);
        island.World.Tick();
        island.World.Ui.Click(Find(screen, choice).GetComponent<LoomButton>()!);
    }

    private static VavazovoButton Find(VavazovoScreen screen, Predicate<VavazovoButtonData> choice) =>
        screen.GetComponentsInChildren<VavazovoButton>().Find(button => choice(button.Data))!;

    private static void Pay(PlayedIsland island, VavazovoScreen screen, string part) =>
        island.World.Ui.Click(screen.SceneObject.Find($"Panel/Content/Prices/{part}/Ticket")!.GetComponent<LoomButton>()!);

    private static void Close(PlayedIsland island, VavazovoScreen screen)
    {
        island.World.Ui.Click(screen.SceneObject.Find("Panel/Close")!.GetComponent<LoomButton>()!);
        island.Run(0.5f);
    }

    [Fact]
    public void TheTabDecidesWhatAColourIsFor()
    {
        using var island = Begin();
        var screen = Open(island);
        Choose(island, screen, VavazovoFlagPartType.Color, choice => choice.ColorType == VavazovoColorType.Green);
        Choose(island, screen, VavazovoFlagPartType.PatternColor, choice => choice.ColorType == VavazovoColorType.Yellow);
        Choose(island, screen, VavazovoFlagPartType.EmblemColor, choice => choice.ColorType == VavazovoColorType.Gray);
        Choose(island, screen, VavazovoFlagPartType.Emblem, choice => choice.EmblemType == VavazovoEmblemType.Emblem_4);
        Choose(island, screen, VavazovoFlagPartType.Pattern, choice => choice.PatternType == VavazovoPatternType.Pattern5);
        Assert.Equal(VavazovoColorType.LightBlue, island.Save.GetIslandFlagData(Homeshore)!.FlagColorType);

        Close(island, screen);
        var flag = island.Save.GetIslandFlagData(Homeshore)!;
        Assert.Equal((VavazovoColorType.Green, VavazovoColorType.Yellow, VavazovoColorType.Gray), (flag.FlagColorType, flag.FlagPatternColorType, flag.FlagEmblemColorType));
        Assert.Equal((VavazovoEmblemType.Emblem_4, VavazovoPatternType.Pattern5), (flag.FlagEmblemType, flag.FlagPatternType));
    }

    [Fact]
    public void WhatTheFlagHasIsMarkedAndItsFirstEmblemCanBeHadBack()
    {
        using var island = Begin();
        var screen = Open(island);
        Assert.Equal(VavazovoColorType.LightBlue, Marked().ColorType);
        Choose(island, screen, VavazovoFlagPartType.EmblemColor, choice => choice.ColorType == VavazovoColorType.Gray);
        Assert.Equal(VavazovoColorType.Gray, Marked().ColorType);
        island.World.Ui.Click(screen.GetComponentsInChildren<VavazovoFlagPartButton>().Find(tab => tab.TypeFlags == VavazovoFlagPartType.Emblem)!.Button);
        var (first, emblem) = (Marked(), screen.GetComponentsInChildren<MaskedImage>().Single(image => image.Name == "Emblem"));
        var look = emblem.Mask;
        Choose(island, screen, VavazovoFlagPartType.Emblem, choice => choice.EmblemType == VavazovoEmblemType.Emblem_7);
        Assert.Equal((VavazovoEmblemType.Emblem_7, false), (Marked().EmblemType, emblem.Mask == look));
        Choose(island, screen, VavazovoFlagPartType.Emblem, choice => choice == first);
        Assert.Equal((first, look), (Marked(), emblem.Mask));

        VavazovoButtonData Marked() => screen.GetComponentsInChildren<VavazovoButton>().Single(static choice => choice.SceneObject.Find("Chosen")!.IsActive).Data;
    }

    [Theory]
    [InlineData(VavazovoFlagPartType.Color, "Color")]
    [InlineData(VavazovoFlagPartType.Pattern, "Color/Sign")]
    public void AChoiceLooksAsItWillOnTheFlag(VavazovoFlagPartType part, string picture)
    {
        using var island = Begin();
        var screen = Open(island);
        island.World.Ui.Click(screen.GetComponentsInChildren<VavazovoFlagPartButton>().Find(tab => tab.TypeFlags == part)!.Button);
        island.World.Tick();
        var choice = Find(screen, choice => choice.FlagPartType == part).SceneObject.Find(picture)!;
        var (shown, flag) = (choice.GetComponent<Box>()!.Rect.Size, screen.GetComponentsInChildren<Flag>()[0].GetComponent<Box>()!.Rect.Size);
        Assert.False(choice.GetComponent<Image>()!.KeepsAspect);
        Assert.Equal(flag.X / flag.Y, shown.X / shown.Y, 0.03f);
    }

    [Fact]
    public void GoingBackKeepsTheOldFlag()
    {
        using var island = Begin();
        var screen = Open(island);
        Choose(island, screen, VavazovoFlagPartType.Color, choice => choice.ColorType == VavazovoColorType.Green);
        screen.OnBackButtonPressed(new BackButtonPressedEventArgs());
        island.Run(0.5f);
        Assert.Null(UIScreenLayout.FindScreen<VavazovoScreen>());
        Assert.Equal(VavazovoColorType.LightBlue, island.Save.GetIslandFlagData(Homeshore)!.FlagColorType);
    }

    [Fact]
    public void ATicketBuysAColourForGood()
    {
        using var island = Begin();
        island.Save.SetCurrency((int)Currency.Ticket, 3, "test");
        var screen = Open(island);
        var black = Find(screen, choice => choice.ColorType == VavazovoColorType.Black);
        // Who taps the picture is only shown its price.
        island.World.Ui.Press(black, UiFocus.PlaceOf(black).Center);
        island.World.Ui.Release();
        island.Run(0.08f);
        Assert.InRange(black.GetComponentsInChildren<TicketRewardedVideoButtonModule>()[0].TicketButton.Transform.LocalScale.X, 1.1f, 2);
        Close(island, screen);
        Assert.Equal(VavazovoColorType.LightBlue, island.Save.GetIslandFlagData(Homeshore)!.FlagColorType);

        screen = Open(island);
        black = Find(screen, choice => choice.ColorType == VavazovoColorType.Black);
        island.World.Ui.Click(black.GetComponentsInChildren<TicketRewardedVideoButtonModule>()[0].TicketButton);
        island.Run(0.5f);
        Close(island, screen);
        Assert.Equal((VavazovoColorType.Black, 2), (island.Save.GetIslandFlagData(Homeshore)!.FlagColorType, island.Save.GetTickets()));
        screen = Open(island);
        Assert.False(Find(screen, choice => choice.ColorType == VavazovoColorType.Black).Data.IsLocked);
    }

    [Theory]
    [InlineData(3)]
    [InlineData(0)]                                         // then a clip is its price
    public void WhatCostsSomethingIsTriedOnFirst(int tickets)
    {
        using var island = Begin();
        island.Save.SetTickets(tickets, "test");
        var screen = Open(island);
        var cloth = screen.GetComponentsInChildren<MaskedImage>().Single(static image => image.Name == "Cloth");
        var (black, before) = (Find(screen, choice => choice.ColorType == VavazovoColorType.Black), cloth.Color);
        island.World.Ui.Press(black, UiFocus.PlaceOf(black).Center);
        island.World.Ui.Release();
        island.Run(0.6f);
        Assert.Equal(GameSettings.Instance.GetVavazovoColor(VavazovoColorType.Black)!.Color, cloth.Color);
        Assert.Equal((screen, tickets), (UIScreenLayout.Screens[^1], island.Save.GetTickets()));
        Assert.False(screen.SceneObject.Find("Panel/Content/Done")!.IsActive);
        if (tickets == 0)
        {
            Choose(island, screen, VavazovoFlagPartType.Color, static choice => choice.ColorType == VavazovoColorType.LightBlue);
            Assert.Equal((before, true), (cloth.Color, screen.SceneObject.Find("Panel/Content/Done")!.IsActive));
            return;
        }
        Pay(island, screen, "Cloth");
        island.Run(0.5f);
        Close(island, screen);
        Assert.Equal((VavazovoColorType.Black, tickets - 1), (island.Save.GetIslandFlagData(Homeshore)!.FlagColorType, island.Save.GetTickets()));
    }

    [Fact]
    public void HeSeesAllThatHeTriesOnTogetherAndThePriceOfEachPart()
    {
        using var island = Begin();
        island.Save.SetTickets(3, "test");
        var screen = Open(island);
        TryOn(Find(screen, static choice => choice.ColorType == VavazovoColorType.Black));
        island.World.Ui.Click(screen.GetComponentsInChildren<VavazovoFlagPartButton>().Find(static tab => tab.TypeFlags == VavazovoFlagPartType.Emblem)!.Button);
        island.World.Tick();
        var emblem = Find(screen, static choice => choice is { IsEmblem: true, IsLocked: true });
        TryOn(emblem);
        Assert.Equal(GameSettings.Instance.GetVavazovoColor(VavazovoColorType.Black)!.Color, screen.GetComponentsInChildren<MaskedImage>().Single(static image => image.Name == "Cloth").Color);
        Assert.Equal([VavazovoFlagPartType.Color, VavazovoFlagPartType.Emblem], Prices());
        Pay(island, screen, "Cloth");
        Assert.Empty(Prices());                             // until what he has paid for is his
        island.Run(0.5f);
        Assert.Equal([VavazovoFlagPartType.Emblem], Prices());
        Pay(island, screen, "Emblem");
        island.Run(0.5f);
        island.World.Ui.Click(screen.SceneObject.Find("Panel/Content/Done")!.GetComponent<LoomButton>()!);
        island.Run(0.5f);
        var flag = island.Save.GetIslandFlagData(Homeshore)!;
        Assert.Equal((VavazovoColorType.Black, emblem.Data.EmblemType, 1), (flag.FlagColorType, flag.FlagEmblemType, island.Save.GetTickets()));

        IEnumerable<VavazovoFlagPartType> Prices() => screen.GetComponentsInChildren<VavazovoPartPrice>().Select(static price => price.TypeFlags);

        void TryOn(VavazovoButton choice)
        {
            island.World.Ui.Press(choice, UiFocus.PlaceOf(choice).Center);
            island.World.Ui.Release();
            island.Run(0.6f);
        }
    }

    /// <summary>The price takes a moment to go, and by then the player may look at other colours or have closed the page.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatHePaidForIsOnHisFlagHoweverSoonHeGoesOn(bool turnsBack)
    {
        using var island = Begin();
        island.Save.SetTickets(1, "test");
        var pattern = island.Save.GetIslandFlagData(Homeshore)!.FlagPatternColorType;
        var screen = Open(island);
        var black = Find(screen, static choice => choice.ColorType == VavazovoColorType.Black);
        island.World.Ui.Press(black, UiFocus.PlaceOf(black).Center);
        island.World.Ui.Release();
        island.Run(0.6f);
        Pay(island, screen, "Cloth");
        island.World.Ui.Click(screen.GetComponentsInChildren<VavazovoFlagPartButton>().Find(static tab => tab.TypeFlags == VavazovoFlagPartType.PatternColor)!.Button);
        if (turnsBack)
            screen.OnBackButtonPressed(new BackButtonPressedEventArgs());
        else
            Close(island, screen);
        var flag = island.Save.GetIslandFlagData(Homeshore)!;
        Assert.Equal((VavazovoColorType.Black, pattern), (flag.FlagColorType, flag.FlagPatternColorType));
    }

    [Theory]
    [InlineData("Cove <b>", "Cove <b>")]
    [InlineData("The island with a long name", "The island with ")]
    [InlineData(null, "Old")]                               // looked at, but left as it was
    public void TheIslandGetsTheNameThatThePlayerWrites(string? written, string name)
    {
        using var island = Begin();
        island.Save.SetIslandName(Homeshore, "Old");
        island.Save.CurrentLocation = "DistantIsland_48_Farm";
        var screen = Open(island);
        island.World.Ui.Click(screen.SceneObject.Find("Panel/Content/Pole/Write")!.GetComponent<LoomButton>()!);
        var field = screen.GetComponentsInChildren<InputField>()[0];
        Assert.True(field.IsEditing);
        if (written is not null)
        {
            island.World.Input.Type(written);
            island.World.Tick();
        }
        field.EndEditing();
        Assert.Equal((name, ""), (island.Save.GetIslandName(Homeshore), island.Save.GetIslandName("DistantIsland_48_Farm")));
    }

    [Fact]
    public void ThePoleOffersTheEditorAndFliesTheNewFlag()
    {
        using var island = Begin(Pole);
        island.Save.CurrentLocation = Homeshore;
        DeferredBehaviour.InvokeDeferredEvents();
        var closed = 0;
        island.Save.VavazovoScreenWasShown += () => closed++;
        island.Get<LimitedResourceReceiver>("Pole/Pad").Unlock();
        island.WalkTo(0, -3.1f);
        island.Run(1);
        island.WalkTo(0, -10);
        island.Run(1);
        Assert.Null(island.World.Find<FlagNameScreenButton>());
        island.WalkTo(1, -1.5f);
        island.Run(0.5f);
        island.World.Ui.Click(island.World.Find<FlagNameScreenButton>()!.GetComponentsInChildren<LoomButton>()[0]);
        island.Run(0.6f);
        var screen = UIScreenLayout.FindScreen<VavazovoScreen>()!;
        Choose(island, screen, VavazovoFlagPartType.Color, choice => choice.ColorType == VavazovoColorType.Green);
        Close(island, screen);
        Assert.Equal(1, closed);
        Assert.Equal(GameSettings.Instance.GetVavazovoColor(VavazovoColorType.Green)!.Color, island.Get<MaskedImage>("Pole/Building/Flag/Cloth/Cloth").Color);

        island.WalkTo(0, -40);
        island.Run(0.5f);
        Assert.Null(island.World.Find<FlagNameScreenButton>());
    }

    [Fact]
    public void WhoStandsAtHisPoleIsShownTheButtonInsteadOfTheGrass()
    {
        using var level = new PlayedLevel(platform: new Platform { Window = new HeadlessWindow { Size = new Vector2(540, 1170) } });
        level.SkipTo("Name_Island");
        new Player(level).Begin();
        level.Run(6);
        var (arrow, hand, pole) = (level.World.Find<HintArrow>()!, TutorialController.Instance!.ClickTutorial, level.World.Find<VavazovoScreenTrigger>()!.Transform.Position);
        GoTo(pole - new Vector3(1.2f, 0, 0.2f));
        Assert.Same(level.World.Find<FlagNameScreenButton>()!.Target.GetComponent<LoomButton>(), hand.CurrentParams?.Button);
        Assert.InRange(arrow.Transform.LocalScale.X, 0, 0.1f);
        GoTo(pole - new Vector3(1, 0, 6));
        Assert.Equal((true, 1f), (hand.CurrentParams is null, arrow.Transform.LocalScale.X));

        void GoTo(Vector3 place)
        {
            level.Hero.GetComponent<NavAgent>()!.Warp(place);
            level.Run(2);
        }
    }

    [Fact]
    public void NoButtonCoversTheNewFlagWhileItsHeadlineIsRead()
    {
        using var level = new PlayedLevel(platform: new Platform { Window = new HeadlessWindow { Size = new Vector2(1280, 720) } });
        level.SkipTo("Name_Island");
        new Player(level).Begin();
        level.Run(6);
        level.Hero.GetComponent<NavAgent>()!.Warp(level.World.Find<VavazovoScreenTrigger>()!.Transform.Position - new Vector3(1.2f, 0, 0.2f));
        Assert.True(level.World.RunUntil(IsOffered, 3), "There is no button.");
        level.Save.SetIslandFlagData("Level", new FlagDataContainer { FlagColorType = VavazovoColorType.Green });
        level.Save.FlagUpdateEvent();
        Assert.True(level.World.RunUntil(static () => GameHudManager.Instance!.Announcer.SceneObject.IsActive, 8), "Nobody says its name.");
        for (; Moments.Current.HeadlineRest > 0; level.World.Tick())
            Assert.False(IsOffered(), "The button covers it.");
        Assert.True(level.World.RunUntil(IsOffered, 3), "The button stays away.");

        bool IsOffered() => level.World.Find<FlagNameScreenButton>() is { IsSeen: true };
    }

    [Fact]
    public void OnlyWhoStandsBehindTheFlagIsSeenThroughIt()
    {
        using var level = new PlayedLevel("Level");
        level.SkipTo("Name_Island");
        level.Run(4);
        var cloth = level.World.Find<ClearCloth>()!;
        foreach (var (aside, isClear) in (ReadOnlySpan<(float, bool)>)[(0, true), (1.25f, false), (-0.8f, true), (-1.25f, false)])
        {
            cloth.Transform.Parent!.Position = level.Hero.Position + new Vector3(aside, 4.1f, -1.5f);
            level.Run(0.5f);
            Assert.Equal((aside, isClear), (aside, cloth.GetComponent<Group>()!.Alpha < 1));
        }
    }

    [Fact]
    public void TheNameOfTheIslandIsWrittenBesideTheNewFlag()
    {
        using var level = new PlayedLevel(platform: new Platform { Window = new HeadlessWindow { Size = new Vector2(1280, 720) } });
        level.SkipTo("Build_FlagStuff");
        new Player(level).Begin();
        level.Run(6);
        var site = MissionsManager.Instance!.CurrentMission!.Condition!.WantedSite!;
        site.Unlock();
        level.Visit(site.Transform);
        Assert.True(level.World.RunUntil(static () => GameHudManager.Instance!.Announcer.SceneObject.IsActive, 8), "Nobody says its name.");
        var (cloth, camera) = (level.World.Find<ClearCloth>()!, level.World.Find<IGameplayCamera>()!.Camera);
        for (; GameHudManager.Instance!.Announcer.SceneObject.IsActive; level.World.Tick())
        {
            var rect = cloth.GetComponent<Box>()!.Rect;
            var (low, high) = (camera.WorldToScreen(cloth.Transform.TransformPoint(new Vector3(rect.Min, 0))), camera.WorldToScreen(cloth.Transform.TransformPoint(new Vector3(rect.Max, 0))));
            Assert.False(Airspace.Current.HasHeadline(new Rect(new Vector2(low.X, low.Y), new Vector2(high.X, high.Y))), "It covers the flag.");
        }
    }

    [Fact]
    public void WhoChangesHisFlagFromAfarIsTakenToIt()
    {
        using var level = new PlayedLevel(platform: new Platform { Window = new HeadlessWindow { Size = new Vector2(1280, 720) } });
        level.SkipTo("PurchaseHome");
        new Player(level).Begin();
        level.Run(8);
        var pole = level.World.Find<FlagRaising>()!.Transform.Position;
        level.Hero.GetComponent<NavAgent>()!.Warp(pole - 20 * Vector3.UnitZ);
        level.Run(1);
        level.Save.SetIslandFlagData("Level", new FlagDataContainer { FlagColorType = VavazovoColorType.Green });
        level.Save.FlagUpdateEvent();
        Assert.True(level.World.RunUntil(static () => GameHudManager.Instance!.Announcer.SceneObject.IsActive, 8), "Nobody says its name.");
        Assert.True(GameplayCamera.Instance!.IsInPicture(pole, 0.3f), "It is at the rim.");
    }

    [Fact]
    public void ANewNameStandsOnTheHudForAWhile()
    {
        using var level = new PlayedLevel("Level");
        var name = level.World.FindAll<IslandName>().Find(label => label.GetComponent<RestingWidget>() is not null)!;
        level.Run(4);
        Assert.Equal(0, name.GetComponent<Group>()!.Alpha);
        level.Save.SetIslandName("Level", "Cove");
        level.Save.IslandNameUpdateEvent();
        level.Run(1);
        Assert.Equal(("Cove", 1f), (name.GetComponent<Text>()!.Value, name.GetComponent<Group>()!.Alpha));
        // Whoever speaks there is heard.
        var bubble = Message.Create(null, "bat_talk_key");
        bubble.Transform.Position = name.Transform.Position - new Vector3(0, 100, 0);      // it stands over its tip
        level.Run(0.5f);
        Assert.Equal(0, name.GetComponent<Group>()!.Alpha);
        bubble.HideAndDestroy();
        level.Run(0.5f);
        Assert.Equal(1, name.GetComponent<Group>()!.Alpha);
        level.Run(4);
        Assert.Equal(0, name.GetComponent<Group>()!.Alpha);
    }

    [Fact]
    public void TheHudNamesTheIslandsOfASaveFromTheCloud()
    {
        using var level = new PlayedLevel("Level");
        var cloud = new GameSaveData();
        cloud.SetIslandName("Level", "Cove");
        level.Take(cloud);
        level.Run(1);
        var name = level.World.FindAll<IslandName>().Find(label => label.GetComponent<RestingWidget>() is not null)!;
        Assert.Equal("Cove", name.GetComponent<Text>()!.Value);
    }
}
