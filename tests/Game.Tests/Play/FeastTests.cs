using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class FeastTests
{
    private static bool IsThere(PlayedLevel level, string name) =>
        level.World.FindAll<PopUp>(includeInactive: true).Exists(guest => guest.SceneObject.Name == "Field King" && guest.SceneObject.IsActiveInHierarchy) && name == "Guests"
        || level.World.FindAll<Look>(includeInactive: true).Exists(look => look.SceneObject.Name == name && look.SceneObject.IsActiveInHierarchy);

    private static string? FindTune() =>
        SoundFennelger.Instance!.GetComponentsInChildren<AudioSource>().FirstOrDefault(static source => source is { IsPlaying: true, Clip: MusicRecipe })?.Clip!.Name;

    private static void AssertArrowAtHome(PlayedLevel level) =>
        Assert.InRange(Vector3.Distance(level.World.Find<HintArrow>()!.Goal, IslandMissionsSet.Instance!.GetResourceReceiversByName("Home")[0].Transform.Position), 0, 3);

    /// <summary>Begins the evening of the feast. No arrow sends the hero to bed at first.</summary>
    private static void BeginEvening(PlayedLevel level)
    {
        level.SkipTo("Next_Morning");
        var player = new Player(level);
        player.Begin();
        player.Rest(1);
        Assert.Null(level.World.Find<HintArrow>());
    }

    [Fact]
    public void TheFeastLastsUntilHeComesBack()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Build_FeastFire");
        var player = new Player(level);
        player.Begin();
        Assert.Equal((true, false), (IsThere(level, "Guests"), IsThere(level, "Evening")));
        player.PayAt(IslandMissionsSet.Instance!.GetResourceReceiversByName("FeastFire")[0]);
        level.Run(4);
        Assert.True(IsThere(level, "Evening"));

        level.Restart();
        player.Begin();
        Assert.Equal(("Build_FeastFire", true), (MissionsManager.Instance!.CurrentMission!.Id, IsThere(level, "Evening")));
        player.PlayMission();
        player.Rest(3);
        Assert.Equal((true, true), (IsThere(level, "Guests"), IsThere(level, "Evening")));
        Assert.Null(level.World.Find<HintArrow>());
        Assert.Equal("FeastFire", FindTune());
        // Who stays for long is shown his bed.
        player.Rest(12);
        AssertArrowAtHome(level);

        player.PlayMission();
        Assert.Equal((false, false), (IsThere(level, "Guests"), IsThere(level, "Evening")));
        Assert.True(level.Save.WasTutorialCompleted("Next_Morning"));
        Assert.Equal("Homeshore", FindTune());

        level.Restart();
        player.Begin();
        Assert.Equal((false, false), (IsThere(level, "Guests"), IsThere(level, "Evening")));
    }

    [Fact]
    public void TheEveningWaitsUntilTheHeroHasSlept()
    {
        using var level = new PlayedLevel();
        BeginEvening(level);
        var player = new Player(level);
        player.ChangeHouse(goesIn: true);
        player.ChangeHouse(goesIn: false);
        Assert.True(IsThere(level, "Evening"));
        level.Visit(IslandMissionsSet.Instance!.GetResourceReceiversByName("TrainingYard")[0].Transform);
        level.Run(1);
        AssertArrowAtHome(level);

        level.Restart();
        player.Begin();
        Assert.True(IsThere(level, "Evening"));
        player.PlayMission();
        Assert.False(IsThere(level, "Evening"));
    }

    [Fact]
    public void TheHeroSleepsOnTheFloorIfHeHasNoBed()
    {
        using var level = new PlayedLevel();
        BeginEvening(level);
        new Player(level).ChangeHouse(goesIn: true);
        Assert.Empty(HomeRoomSet.Instance!.Rooms.SelectMany(static room => room.InteriorObjects));
        Assert.True(level.World.RunUntil(() => HomeRoomSet.Instance is null && Location.WasPlayerSpawned, 15));
        level.Run(1);
        Assert.False(IsThere(level, "Evening"));
    }

    /// <summary>The tide stone of the pier lies among the guests.</summary>
    [Fact]
    public void NobodyIsCarriedAwayFromTheFeast()
    {
        using var level = new PlayedLevel();
        BeginEvening(level);
        var stone = Teleport.GetInstance("pier")!.Transform;
        level.Visit(stone);
        level.Run(20);
        Assert.InRange(Vector3.Distance(level.Hero.Position, stone.Position), 0, 1);

        // By now the arrow leads home, but over the island: the other stone lies across the water from his house.
        AssertArrowAtHome(level);
        level.Walk(Key.Up, 0.05f);
        level.Run(2);
        Assert.InRange(Vector3.Distance(level.Hero.Position, stone.Position), 0, 1.5f);
    }

    /// <summary>A find would lie over the view of the last morning.</summary>
    [Fact]
    public void WhoWakesOnSoftSandDigsOnlyOnceHeHasMoved()
    {
        using var level = new PlayedLevel();
        BeginEvening(level);
        new Player(level).ChangeHouse(goesIn: true);
        Assert.True(level.World.RunUntil(() => HomeRoomSet.Instance is null && Location.WasPlayerSpawned, 15));
        var hole = level.World.FindAll<ResourceHole>(includeInactive: true).MinBy(hole => Vector3.Distance(hole.Transform.Position, level.Hero.Position))!;
        hole.Active = true;
        level.Run(25);
        Assert.True(hole.HoleEmitter.Health > 0);
        level.Walk(Key.Right, 0.1f);
        Assert.True(level.World.RunUntil(() => hole.HoleEmitter.Health <= 0, 4), "He does not dig.");
    }

    /// <summary>On her usual walk the princess would stroll as far as the quarry.</summary>
    [Fact]
    public void ThePrincessComesToTheFeastAndStays()
    {
        using var level = new PlayedLevel();
        BeginEvening(level);
        var fire = IslandMissionsSet.Instance!.GetResourceReceiversByName("FeastFire")[0].Transform.Position;
        Assert.True(level.World.RunUntil(IsAtFire, 60));
        Assert.False(level.World.RunUntil(() => !IsAtFire(), 60));

        bool IsAtFire() => Vector3.Distance(Location.Instance!.Princess!.Transform.Position, fire) < 5;
    }

    [Fact]
    public void WhoWantsToLeaveTheFeastAsksHisCardForTheWay()
    {
        using var level = new PlayedLevel();
        BeginEvening(level);
        level.World.Ui.Click(level.World.Find<TaskCard>()!.SceneObject.Find("Task")!.GetComponent<LoomButton>()!);
        level.Run(0.5f);
        AssertArrowAtHome(level);
    }

    [Fact]
    public void WhoLeavesTheFeastIsLedHome()
    {
        using var level = new PlayedLevel();
        BeginEvening(level);
        level.Visit(IslandMissionsSet.Instance!.GetResourceReceiversByName("TrainingYard")[0].Transform);
        level.Run(1);
        AssertArrowAtHome(level);
    }

    [Fact]
    public void TheGuestsHaveBroughtWoodForWhoComesWithABagFullOfOtherThings()
    {
        using var level = new PlayedLevel();
        level.SkipTo("See_All_Islands");
        new Player(level).Begin();
        Assert.DoesNotContain(level.World.FindAll<Resource>(), static goods => goods.Type == ResourceType.Wood);
        level.SkipTo("Build_FeastFire");
        new Player(level).Begin();
        var bag = level.Save.Backpack;
        bag.RemoveResource(ResourceType.Wood, int.MaxValue, "test");
        bag.AddResource(ResourceType.Vegetable, int.MaxValue, "test");
        foreach (var log in level.World.FindAll<StaticResourceEmitter>().FindAll(static log => log.ResourceType == ResourceType.Wood))
        {
            level.Visit(log.Transform);
            level.Run(0.5f);
        }
        var fire = IslandMissionsSet.Instance!.GetResourceReceiversByName("FeastFire")[0];
        level.Visit(fire.Transform);
        Assert.True(level.World.RunUntil(() => fire.IsFull, 5), "The fire takes too little wood.");
    }

    [Fact]
    public void NobodyTalksToWhoHasWalkedAway()
    {
        using var level = new PlayedLevel();
        new Player(level).Begin();
        var (near, far) = (level.World.CreateObject("Near"), level.World.CreateObject("Far"));
        near.Transform.Position = level.Hero.Position;
        far.Transform.Position = level.Hero.Position + 40 * Vector3.UnitZ;
        var isOver = false;
        Speak(near, Speak(near, Speak(far, null))).ShowMassage(() => isOver = true);
        Assert.False(level.World.RunUntil(() => isOver, 5));
        Assert.True(level.World.RunUntil(() => isOver, 2));
    }

    /// <summary>Speech that never ended would lie on the button of the building that speaks.</summary>
    [Theory]
    [InlineData(false, 2.5f)]
    [InlineData(true, 1.4f)]
    public void SpeechStaysUntilItIsRead(bool isWalking, float least)
    {
        using var level = new PlayedLevel();
        new Player(level).Begin();
        var speaker = level.World.CreateObject("Speaker");
        speaker.Transform.Position = level.Hero.Position;
        Speak(speaker, null).ShowMassage();
        Assert.True(level.World.RunUntil(() => IsSpeaking && !MessageFactory.Instance.ActiveProducts[0].AnimationInProgress, 2));
        if (isWalking)
            level.Walk(Key.Up, 0.1f);
        Assert.False(level.World.RunUntil(() => !IsSpeaking, least - 0.1f));
        Assert.True(level.World.RunUntil(() => !IsSpeaking, 0.6f));
    }

    /// <summary>In a tall window half of the speaker may be cut off.</summary>
    [Fact]
    public void WhoSpeaksAtTheEdgeComesIntoThePicture()
    {
        using var level = new PlayedLevel(platform: new Platform { Window = new HeadlessWindow { Size = new Vector2(720, 1280) } });
        new Player(level).Begin();
        level.Run(2);
        var (speaker, camera) = (level.World.CreateObject("Speaker"), level.World.Find<IGameplayCamera>()!.Camera);
        for (speaker.Transform.Position = level.Hero.Position; Seen() < 710;)
            speaker.Transform.Position += Vector3.UnitX / 4;
        Speak(speaker, null).ShowMassage();
        level.Run(1.5f);
        Assert.True(IsSpeaking);
        Assert.InRange(Seen(), 500, 650);
        Assert.True(level.World.RunUntil(() => !IsSpeaking && Seen() > 700, 6));

        float Seen() => camera.WorldToScreen(speaker.Transform.Position).X;
    }

    /// <summary>New land may bring ghosts who have a word to say. Anybody else would draw the picture away from them.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WithFoesAboutOnlyTheyComeIntoThePicture(bool isFoe)
    {
        using var level = new PlayedLevel(platform: new Platform { Window = new HeadlessWindow { Size = new Vector2(720, 1280) } });
        new Player(level).Begin();
        level.Run(2);
        var place = level.Hero.Position + new Vector3(7, 0, 0);
        var (foe, other) = (AIEnemy.Create(AIEnemyType.Ghost, place, Quaternion.Identity, disableDrop: true)!, level.World.CreateObject("Speaker"));
        other.Transform.Position = place;
        Speak(isFoe ? foe.SceneObject : other, null).ShowMassage();
        Assert.True(level.World.RunUntil(() => IsSpeaking, 1));
        level.Run(0.1f);
        Assert.Equal(isFoe, GameplayCamera.Instance!.IsLeaning);
    }

    /// <summary>Such as the keeper of the laboratory, who thanks for a blueprint that was just bought.</summary>
    [Fact]
    public void NobodySpeaksBehindAScreen()
    {
        using var level = new PlayedLevel();
        new Player(level).Begin();
        var speaker = level.World.CreateObject("Speaker");
        speaker.Transform.Position = level.Hero.Position;
        InventoryScreen.Show();
        Assert.True(level.World.RunUntil(UIScreenLayout.IsOpen<InventoryScreen>, 2));
        Speak(speaker, null).ShowMassage();
        Assert.False(level.World.RunUntil(() => IsSpeaking, 8));
        UIScreenLayout.FindScreen<InventoryScreen>()!.Close();
        Assert.True(level.World.RunUntil(() => IsSpeaking, 2));
        // Nor is it over behind one that he opens meanwhile.
        InventoryScreen.Show();
        level.Run(8);
        Assert.True(IsSpeaking);
    }

    [Fact]
    public void TheHintOfTheFirstSwordWaitsUntilAllIsSaid()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Kill_Turtles_1");
        new Player(level).Begin();
        var speaker = level.World.CreateObject("Speaker");
        speaker.Transform.Position = level.Hero.Position;
        Moments.Current.Begin(MomentRank.Built, 1);
        Eye.WhenFree(speaker.Transform, MomentRank.Claim, Attention.Headline, () => Speak(speaker, null).ShowMassage());
        level.Save.FirstSwordTutorialStep = 0;
        level.Session.UpdateHeroButton(0);
        Assert.True(level.World.RunUntil(() => IsSpeaking, 6));
        level.World.RunUntil(() => !IsSpeaking || IsShaded, 5);
        Assert.Equal((false, false), (IsSpeaking, IsShaded));
        Assert.True(level.World.RunUntil(() => IsShaded, 1));
    }

    /// <summary>The hint stops the game, and the stars of the reward would hang in the air.</summary>
    [Fact]
    public void TheHintOfTheFirstSwordWaitsUntilTheRewardHasFlownIn()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Kill_Turtles_1");
        new Player(level).Begin();
        level.Save.XP += 10;
        level.Run(0.4f);
        Assert.False(IsShaded);
        level.Save.FirstSwordTutorialStep = 0;
        level.Session.UpdateHeroButton(0);
        Assert.True(level.World.RunUntil(() => IsShaded, 5));
        Assert.DoesNotContain(level.World.FindAll<LevelProgressVFX>().SelectMany(static stars => stars.Transform.Children.ToArray()), static star => star.SceneObject.IsActive);
    }

    /// <summary>The key that the player presses for his reward would open the hero's page.</summary>
    [Fact]
    public void TheHintOfTheFirstSwordWaitsUntilTheRewardIsTaken()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Kill_Turtles_1");
        new Player(level).Begin();
        level.Session.MakeTaskCardPerformed(0);
        level.Save.FirstSwordTutorialStep = 0;
        level.Session.UpdateHeroButton(0);
        level.Run(5);
        Assert.False(IsShaded);
        level.World.Ui.Click(level.World.Find<TaskCard>()!.SceneObject.Find("Reward")!.GetComponent<LoomButton>()!);
        Assert.True(level.World.RunUntil(() => IsShaded, 15));
    }

    private static bool IsShaded => TutorialController.Instance!.Shade.SceneObject.IsActive;

    private static bool IsSpeaking => MessageFactory.Instance.ActiveProducts.Count > 0;

    private static MessageHandler Speak(SceneObject speaker, MessageHandler? answer)
    {
        var handler = speaker.AddComponent<MessageHandler>();
        (handler.Text, handler.Anchor, handler.Answer) = ("crab_talk_key", speaker.Transform, answer);
        return handler;
    }
}
