using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class GateTests
{
    private const float Travel = 8;                 // seconds, with the hero's words about the place and the transition

    [Fact]
    public void ACaveIsLeftAsItWasEnteredOrAfterAVictoryWithARest()
    {
        using var log = new LogCapture();
        using var level = EnterCave();
        var (save, gate) = (level.Save, "Homeshore");
        Assert.Equal("Cave_01_Roots", save.GetCaveGates()[gate]);

        // The ladder leads back before the gate, which is open still.
        Go(level, level.World.FindAll<CaveGate>().Find(way => !way.IsExit)!, "Level");
        var entrance = level.World.Find<CaveGate>()!;
        Assert.InRange(Vector3.Distance(level.Hero.Position, entrance.Transform.Position), 4, 7);
        // He has it behind him, or his first step would lead back in.
        Assert.True(Vector3.Dot(level.Hero.Forward, Vectors.Direction(entrance.Transform.Position - level.Hero.Position)) < -0.8f);
        Assert.Equal((0, true, true), (save.CompletedCaveCount, entrance.Opened, entrance.Trigger!.SceneObject.IsActive));

        Go(level, entrance, "Cave_01_Roots");
        var exit = level.World.FindAll<CaveGate>().Find(way => way.IsExit)!;
        Assert.False(exit.Trigger!.SceneObject.IsActive);
        level.World.FindAll<AIEnemy>().Find(foe => foe.IsBoss)!.Health!.FakeKill();
        level.Run(0.5f);
        Assert.False(exit.Trigger.SceneObject.IsActive);
        OpenChest(level);
        Assert.True(exit.Trigger.SceneObject.IsActive);
        Go(level, exit, "Level");
        // He need not take a step to see his reward.
        Assert.True(level.World.RunUntil(() => level.Game.IsLevelRunning, 4));

        Assert.Equal((1, false), (save.CompletedCaveCount, save.IsCaveGateUsed(gate)));
        entrance = level.World.Find<CaveGate>()!;
        Assert.False(entrance.Trigger!.SceneObject.IsActive);
        Assert.InRange(entrance.GetTimeToUpdate(), 50, 60);
        // It goes on to rest while the game is closed.
        level.Restart(TimeSpan.FromMinutes(1));
        level.Run(0.5f);
        Go(level, level.World.Find<CaveGate>()!, "Cave_02_Bones");
        Assert.Empty(log.Errors);
    }

    [Theory]
    [InlineData(-1.5f)]
    [InlineData(1.5f)]
    public void WhoWalksAgainstTheFrameOfTheWayOutIsOut(float aside)
    {
        using var level = EnterCave();
        level.World.FindAll<AIEnemy>().Find(foe => foe.IsBoss)!.Health!.FakeKill();
        level.Run(0.5f);
        OpenChest(level);
        var door = level.World.FindAll<CaveGate>().Find(way => way.IsExit)!.Trigger!;
        level.Hero.GetComponent<NavAgent>()!.Warp(door.Transform.Position + 2 * door.Transform.Forward + aside * door.Transform.Right);
        level.Walk(Key.Up, 2);
        Assert.True(door.WasEntered, $"He stands before it at {level.Hero.Position - door.Transform.Position}.");
    }

    [Fact]
    public void EveryCaveCanBeLeftByRunningToTheWayIn()
    {
        List<string> caves = [];
        using (new PlayedLevel())
            caves.AddRange(GameSettings.Instance.Caves.Append("Princess_Cave"));
        Assert.DoesNotContain(caves, static cave =>
        {
            using var level = new PlayedLevel(cave);
            level.Run(0.5f);
            var way = level.World.FindAll<CaveGate>().Find(static gate => !gate.IsExit)!.Trigger!;
            // A small step after his arrival does not lead him out again.
            Assert.True(Visit.GetWay(level.Hero.GetComponent<ResourceCollector>()!, way.GetComponent<Collider>()!).Length() > 1.9f, cave);
            level.Hero.GetComponent<NavAgent>()!.Warp(way.Transform.Position + 2 * Vector3.UnitZ);
            level.Walk(Key.Down, 6);
            return !way.WasEntered;
        });
    }

    /// <summary>The ladder that leads out stands where the hero arrives.</summary>
    [Fact]
    public void WhoRunsIntoACaveAndOnIsNotLedOutAgain()
    {
        using var level = EnterCave();
        Go(level, level.World.FindAll<CaveGate>().Find(way => !way.IsExit)!, "Level");
        var mouth = level.World.Find<CaveGate>()!.Trigger!;
        level.Hero.GetComponent<NavAgent>()!.Warp(mouth.Transform.Position + new Vector3(1.5f, 0, -1.5f));
        var place = level.World.Platform.Window.Size / 2;
        level.World.Input.PressPointer(PointerChange.Mouse, place);
        level.Run(0.1f);
        level.World.Input.MovePointer(PointerChange.Mouse, new Vector2(0.4f * place.X, 1.6f * place.Y));
        Assert.True(level.World.RunUntil(() => Location.Instance?.LevelName == "Cave_01_Roots" && Location.WasPlayerSpawned && level.Hero.Position.Z > 4, Travel), $"He is in {level.Save.CurrentLocation}.");
    }

    [Fact]
    public void WhoHasRunBlindlyOntoTheLadderLeavesWithHisNextStepTowardsIt()
    {
        using var level = EnterCave();
        var ladder = level.World.FindAll<CaveGate>().Find(way => !way.IsExit)!;
        var place = ladder.Trigger!.Transform.Position;
        var way = Vectors.Direction(place - level.Hero.Position);
        Go(level, ladder, "Level");
        var mouth = level.World.Find<CaveGate>()!.Trigger!;
        level.Visit(mouth.Transform);
        Assert.True(level.World.RunUntil(() => mouth.WasEntered, 1));
        Pull();
        Assert.True(level.World.RunUntil(() => Location.Instance?.LevelName == "Cave_01_Roots" && Location.WasPlayerSpawned && Vector3.Distance(level.Hero.Position, place) < 0.8f, Travel));
        level.World.Input.ReleasePointer(PointerChange.Mouse, Vector2.Zero);
        level.Run(1);
        Assert.Equal("Cave_01_Roots", level.Save.CurrentLocation);
        way = Vectors.Direction(place - level.Hero.Position);
        Pull();
        Assert.True(level.World.RunUntil(() => Location.Instance?.LevelName == "Level", Travel), "He goes on standing there.");

        void Pull()
        {
            var middle = level.World.Platform.Window.Size / 2;
            level.World.Input.PressPointer(PointerChange.Mouse, middle);
            level.Run(0.1f);
            level.World.Input.MovePointer(PointerChange.Mouse, middle * new Vector2(1 + 0.6f * way.X, 1 + 0.6f * way.Z));
        }
    }

    [Fact]
    public void WhoIsKilledAfterTheDrownedHallHasItBehindHim()
    {
        using var level = new PlayedLevel("Princess_Cave");
        level.Run(0.5f);
        level.World.FindAll<AIEnemy>().Find(foe => foe.IsBoss)!.Health!.FakeKill();
        level.Run(0.5f);
        OpenChest(level);
        level.Run(3);
        Go(level, level.World.FindAll<CaveGate>().Find(way => way.IsExit)!, level.Save.LastIslandLocation);
        level.Restart(isKilled: true);
        Assert.True(level.Save.PrincessCaveCompleted);
    }

    /// <summary>The hero finds this cave long before its mission comes.</summary>
    [Fact]
    public void TheDrownedCaveIsBarredUntilItLetsHimIn()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Destroy_Camp_2");
        level.Run(1);
        Assert.Equal((false, true), Look());
        level.SkipTo("Complete_Princess_Cave");
        level.WakeUp();
        Assert.True(level.World.RunUntil(() => Look() == (true, false), 8), "It stays closed.");

        Go(level, level.World.Find<GateToKrakenCave>()!, "Princess_Cave");
        Go(level, level.World.FindAll<CaveGate>().Find(way => !way.IsExit)!, "Princess_Island");
        Assert.Equal((true, false), Look());

        (bool LetsIn, bool IsBarred) Look()
        {
            var gate = level.World.Find<GateToKrakenCave>()!;
            return (gate.Trigger!.SceneObject.IsActive, gate.SceneObject.Find("Bars")!.IsActive);
        }
    }

    [Fact]
    public void WhoHasWonIsLedToTheTreasureAndThenOut()
    {
        using var level = EnterCave();
        Assert.Null(level.World.Find<HintArrow>());
        level.World.FindAll<AIEnemy>().Find(foe => foe.IsBoss)!.Health!.FakeKill();
        level.Run(0.6f);
        Assert.Equal(level.World.Find<BossChestResourceAction>()!.Transform.Position, level.World.Find<HintArrow>()!.Goal);
        OpenChest(level);
        level.Run(0.6f);
        Assert.Equal(level.World.FindAll<CaveGate>().Find(way => way.IsExit)!.Transform.Position, level.World.Find<HintArrow>()!.Goal);
    }

    [Fact]
    public void WhereTheArrowLeadsItIsEnoughToStopBeforeTheGate()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Complete_Princess_Cave");
        new Player(level).Begin();
        level.Run(6);
        StopBefore(level, level.World.Find<GateToKrakenCave>()!.Trigger!, 1.8f);
        Assert.True(level.World.RunUntil(() => Location.Instance is { LevelName: "Princess_Cave" } && Location.WasPlayerSpawned, Travel), "He stands before it.");
        level.Run(1);
        // The arrow still leads into the cave when he has come out, but he does not go that way.
        Go(level, level.World.FindAll<CaveGate>().Find(way => !way.IsExit)!, "Princess_Island");
        level.Walk(Key.Down, 0.1f);
        level.Run(5);
        var mouth = level.World.Find<GateToKrakenCave>()!.Trigger!;
        Assert.Equal((true, false), (mouth.IsGoal, mouth.WasEntered));
    }

    [Fact]
    public void ANewTaskDoesNotCarryOffWhoStandsBeforeTheGateAlready()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Destroy_Camp_2");
        var player = new Player(level);
        player.Begin();
        level.Run(6);
        var mouth = level.World.Find<GateToKrakenCave>()!.Trigger!;
        StopBefore(level, mouth, 1.8f);
        level.World.FindAll<AIEnemy>().ForEach(static foe => foe.Health!.FakeKill());
        MissionsManager.Instance!.CurrentMission!.ForceComplete();
        Assert.True(player.Wait(() => level.World.Find<TaskCard>()!.IsTurned, 10));
        player.Rest(1);
        level.World.Ui.Click(level.World.Find<TaskCard>()!.SceneObject.Find("Reward")!.GetComponent<LoomButton>()!);
        Assert.True(player.Wait(() => mouth.IsGoal, 20), "The arrow does not lead there.");
        Assert.False(player.Wait(() => mouth.WasEntered, 15));
    }

    /// <summary>No arrow hangs in the prologue.</summary>
    [Theory]
    [InlineData("Intro_1_IslandCaveEntering")]
    [InlineData("Intro_2_Cave")]
    [InlineData("Intro_4_1_Castle_Entering")]
    public void InThePrologueItIsEnoughToStopBeforeTheGate(string place)
    {
        using var level = new PlayedLevel(place);
        new Player(level).Begin();
        level.Run(8);                               // until the camera is back from all that it shows
        var way = level.World.Find<LevelReloadTrigger>()!;
        StopBefore(level, way, 1.8f);
        Assert.True(level.World.RunUntil(() => way.WasEntered, 5));
    }

    [Fact]
    public void WhoHasFoughtBeforeTheDoorStillGoesIn()
    {
        using var level = new PlayedLevel("Intro_4_1_Castle_Entering");
        new Player(level).Begin();
        level.Run(8);
        var way = level.World.Find<LevelReloadTrigger>()!;
        StopBefore(level, way, 1.8f);
        var crab = level.World.Find<AIEnemy>()!;
        crab.GetComponent<NavAgent>()!.Warp(level.Hero.Position - 1.2f * Vector3.UnitZ);
        level.Run(1);
        Assert.Equal((false, Business.Fight), (way.WasEntered, Doings.Current.Business));
        Assert.True(level.World.RunUntil(() => way.WasEntered, 8));
    }

    [Fact]
    public void ALiftLeavesAHeroAloneWhoOnlyStandsBesideIt()
    {
        using var level = new PlayedLevel(GameSaveData.UndergroundLevelName);
        level.WakeUp();
        level.HearStory();
        var foot = level.World.Find<LevelReloadTrigger>()!;
        StopBefore(level, foot, 1);
        level.Run(8);
        Assert.Equal((1, false, false), (foot.Targets.Count, foot.IsGoal, foot.WasEntered));
    }

    [Fact]
    public void AHeroWhoRunsIntoTheRockBesideTheGateIsNotTakenIn()
    {
        using var level = new PlayedLevel();
        level.SkipTo("DI_49_Clear_Cave");
        new Player(level).Begin();
        level.Run(6);
        var mouth = level.World.FindAll<LevelReloadTrigger>().Find(static gate => gate.IsGoal)!;
        level.Hero.GetComponent<NavAgent>()!.Warp(mouth.Transform.Position + 1.2f * mouth.Transform.Forward - 2.2f * mouth.Transform.Right);
        level.Walk(Key.Up, 0.3f);
        level.Run(4);
        Assert.False(mouth.WasEntered);
    }

    [Fact]
    public void WhoRunsPastALiftIsNotTakenInUnlessHeStops()
    {
        using var level = new PlayedLevel(GameSaveData.UndergroundLevelName);
        level.WakeUp();
        level.HearStory();
        var (foot, wasInside) = (level.World.Find<LevelReloadTrigger>()!, false);
        level.WalkTo(foot.Transform.Position.X, foot.Transform.Position.Z + 6);
        level.WalkTo(foot.Transform.Position.X + 3, foot.Transform.Position.Z + 0.2f);
        level.World.Input.Hold(Key.Left);
        for (var step = 0; step < 12; step++)
        {
            level.Run(0.1f);
            wasInside |= foot.Targets.Count > 0;
        }
        level.World.Input.Release(Key.Left);
        Assert.Equal((true, false), (wasInside, foot.WasEntered));
        level.Visit(foot.Transform);
        level.Run(3);
        Assert.True(foot.WasEntered);
    }

    [Fact]
    public void ALiftWaitsForAHeroWhoseFirstStepLeadsOntoIt()
    {
        using var level = new PlayedLevel(GameSaveData.UndergroundLevelName);
        var foot = level.World.Find<LevelReloadTrigger>()!;
        level.Save.SetCurrentPosition(foot.SceneObject.Find("Return")!.Transform.Position);
        level.Restart();
        level.WakeUp();
        level.HearStory();
        foot = level.World.Find<LevelReloadTrigger>()!;
        level.Walk(Key.Down, 0.5f);
        level.Run(Intent.Staying - 0.5f);
        Assert.Equal((false, IslandNames.Find("Level")), (foot.WasEntered, foot.Destination));
        Assert.True(level.World.RunUntil(() => foot.WasEntered, 3));
    }

    [Theory]
    [InlineData("DI_47_Upgrade_Bow_2", false)]
    [InlineData("FindPortalStone_Blue", true)]              // he has been there before
    public void TheShipWaitsLongerForWhomNoArrowLeadsToHer(string mission, bool isLed)
    {
        using var level = new PlayedLevel();
        level.SkipTo(mission);
        level.Save.SetIslandWasVisitedValue("DistantIsland_47_Hunt", true);
        new Player(level).Begin();
        level.Run(4);
        var pier = level.World.Find<ShipGate>()!.Trigger!;
        // He comes from elsewhere.
        level.Hero.GetComponent<NavAgent>()!.Warp(pier.Transform.Position + 8 * pier.Transform.Forward);
        level.Run(0.1f);
        level.Visit(pier.Transform);
        level.Run(0.8f);
        Assert.Equal(0, level.Save.TutorialCompleteTripCounter);
        level.Run(0.8f);
        Assert.Equal(isLed ? 1 : 0, level.Save.TutorialCompleteTripCounter);
        level.Run(2);
        Assert.Equal(1, level.Save.TutorialCompleteTripCounter);
    }

    [Fact]
    public void TheShipWaitsForThePlayerToComeBackAndSaysHowLong()
    {
        using var level = new PlayedLevel();
        level.SkipTo("DI_47_Upgrade_Bow_2");
        new Player(level).Begin();
        level.Run(4);
        var (pier, far) = (level.World.Find<ShipGate>()!.Trigger!, level.World.CreateObject("Far").Transform);
        far.Position = pier.Transform.Position + 30 * Vector3.UnitZ;
        level.Hero.GetComponent<NavAgent>()!.Warp(pier.Transform.Position + 8 * pier.Transform.Forward);
        level.Run(0.1f);
        level.Visit(pier.Transform);
        level.Run(1);
        Assert.InRange(FindBar() ?? 0, 0.3f, 0.6f);
        GameplayCamera.Instance!.FocusTarget(pier, far, 0, 4);
        level.Run(3);
        Assert.Null(FindBar());
        Assert.True(level.World.RunUntil(() => !GameplayCamera.Instance.IsAway, 5));
        level.Run(2.5f);
        Assert.Equal(0, level.Save.TutorialCompleteTripCounter);
        Assert.InRange(FindBar() ?? 0, 0.75f, 0.95f);
        level.Run(1);
        Assert.Equal(1, level.Save.TutorialCompleteTripCounter);

        // Three areas lead onto the ship. One of them speaks.
        float? FindBar() => level.World.FindAll<WaySign>().Select(static sign => sign.GetComponentInChildren<Text>()).SingleOrDefault(static name => name is not null)
            ?.Transform.Parent!.SceneObject.Find("Stay/Fill")!.GetComponent<Image>()!.Amount;
    }

    [Theory]
    [InlineData("Intro_1_IslandCaveEntering")]
    [InlineData("Intro_2_Cave")]
    [InlineData("Intro_3_Dungeon")]
    [InlineData("Intro_4_3_Castle_Exit")]
    public void WhoKeepsRunningIsTakenOnThroughTheNight(string place)
    {
        using var level = new PlayedLevel(place);
        new Player(level).Begin();
        level.World.FindAll<DungeonDoor>().ForEach(static door => door.Open(true));
        level.Run(8);                               // until the camera is back from all that it shows
        var way = level.World.Find<LevelReloadTrigger>()!;
        level.Hero.GetComponent<NavAgent>()!.Warp(way.Transform.Position - (1.5f * Vector3.UnitZ));
        level.Walk(Key.Up, 2);
        Assert.True(way.WasEntered);
    }

    /// <summary>On Homeshore the hero comes back beside the gate, as a tower stands before it.</summary>
    [Theory]
    [InlineData(Key.Right, -1.5f)]
    [InlineData(Key.Left, 1.5f)]
    public void WhoWalksSlantwiseIntoACaveIsTakenIn(Key side, float start)
    {
        using var level = EnterCave();
        Go(level, level.World.FindAll<CaveGate>().Find(way => !way.IsExit)!, "Level");
        var mouth = level.World.Find<CaveGate>()!.Trigger!;
        level.Hero.GetComponent<NavAgent>()!.Warp(mouth.Transform.Position + new Vector3(start, 0, -1.5f));
        level.World.Input.Hold(side);
        level.Walk(Key.Up, 1);
        Assert.True(mouth.WasEntered);
    }

    [Fact]
    public void WhoRunsSlantwisePastACaveIsNotTakenIn()
    {
        using var level = EnterCave();
        var ladder = level.World.FindAll<CaveGate>().Find(way => !way.IsExit)!;
        Assert.False(RunsInto(ladder.Trigger!, new Vector3(0.75f, 0, -1.5f), Key.Up));
        Go(level, ladder, "Level");
        Assert.False(RunsInto(level.World.Find<CaveGate>()!.Trigger!, new Vector3(0, 0, -1.5f), Key.Up, Key.Right));

        bool RunsInto(LevelReloadTrigger gate, Vector3 start, params Key[] keys)
        {
            var wasTouched = false;
            level.Hero.GetComponent<NavAgent>()!.Warp(gate.Transform.Position + start);
            Array.ForEach(keys, level.World.Input.Hold);
            for (var i = 0; i < 15 && !gate.WasEntered; i++)
            {
                level.Run(0.1f);
                wasTouched |= gate.Targets.Count > 0;
            }
            Array.ForEach(keys, level.World.Input.Release);
            Assert.True(wasTouched || gate.WasEntered);
            return gate.WasEntered;
        }
    }

    [Fact]
    public void ATicketEndsTheRestOfAGate()
    {
        using var level = EnterCave();
        level.Save.IslandCaveUpdateTime();
        Go(level, level.World.FindAll<CaveGate>().Find(way => !way.IsExit)!, "Level");
        var gate = level.World.Find<CaveGate>()!;
        Assert.False(gate.Trigger!.SceneObject.IsActive);
        level.Save.ChangeTickets(1, "test");
        // Who comes out looks around first.
        level.Hero.GetComponent<NavAgent>()!.Warp(gate.SceneObject.Find("Wait")!.Transform.Position);
        level.Run(1);
        Assert.Null(level.World.Find<SkipButton>());
        level.Walk(Key.Down, 1);
        level.Visit(gate.SceneObject.Find("Wait")!.Transform);
        level.Run(1);
        // Space takes what lies there to be taken. It buys nothing in passing.
        for (var i = 0; i < 3; i++)
        {
            level.Walk(Key.Space, 0.1f);
            level.Run(0.5f);
        }
        Assert.Equal((false, 1), (gate.Opened, level.Save.GetTickets()));
        level.World.Ui.Click(level.World.Find<SkipButton>()!.GetComponentInChildren<TicketRewardedVideoButtonModule>()!.TicketButton);
        level.Run(1);
        Assert.Equal((true, 0), (gate.Opened, level.Save.GetTickets()));
        Assert.True(gate.Trigger.SceneObject.IsActive);
        Assert.Null(level.World.Find<SkipButton>());
    }

    [Fact]
    public void WhoIsThrownOutOfTheGameWinsNoTreasureTwiceAndIsNotLockedIn()
    {
        using var level = EnterCave();
        level.World.FindAll<AIEnemy>().Find(foe => foe.IsBoss)!.Health!.FakeKill();
        OpenChest(level);
        level.Run(1);
        GameSaveData.SaveSafely();
        level.Restart(isKilled: true);
        level.Run(0.5f);
        Go(level, level.World.Find<CaveGate>()!, "Cave_01_Roots");
        Assert.False(CaveEnemySet.Instance!.IsBossAlive);
        Assert.False(level.World.Find<BossChestResourceAction>()!.GetComponent<SphereCollider>()!.Enabled);
        Go(level, level.World.FindAll<CaveGate>().Find(way => way.IsExit)!, "Level");
        Assert.Equal(1, level.Save.CompletedCaveCount);

        // A clock that was set back meanwhile closes no gate for longer.
        level.Restart(TimeSpan.FromDays(-2));
        level.Run(0.5f);
        Go(level, level.World.Find<CaveGate>()!, "Cave_02_Bones");
    }

    [Fact]
    public void ABossLeavesHisTreasureWhenHeLiesStillAndItFollowsWhoGoesBefore()
    {
        using var level = EnterCave();
        int Lying() => level.World.FindAll<Resource>().Where(static goods => goods.Type == ResourceType.Money).Sum(static goods => goods.Amount);
        bool IsChestOpen() => level.World.Find<BossChestResource>()!.GetComponent<OfferResource>()!.IsReadyToCollect();
        level.World.FindAll<AIEnemy>().Find(foe => foe.IsBoss)!.Health!.FakeKill();
        level.Run(1);
        Assert.Equal((0, false), (Lying(), IsChestOpen()));
        GameSaveData.SaveSafely();
        var money = level.Save.GetMoney();
        level.Restart(isKilled: true);
        level.Run(4);
        Assert.InRange(level.Save.GetMoney() - money, 70, 90);

        money = level.Save.GetMoney();
        Go(level, level.World.Find<CaveGate>()!, "Cave_01_Roots");
        level.Run(2);
        Assert.Equal((true, 0, money), (IsChestOpen(), Lying(), level.Save.GetMoney()));
    }

    [Fact]
    public void WhoLeavesInTheMiddleOfAFightFindsHisFoesAsHeLeftThem()
    {
        using var level = EnterCave();
        AIEnemy FindBoss() => level.World.FindAll<AIEnemy>().Find(foe => foe.IsBoss)!;
        var health = FindBoss().Health!;
        health.TakeDamage(null, health.InitialValue - 10, critical: false, respawnAtNearestPoint: false);
        Go(level, level.World.FindAll<CaveGate>().Find(way => !way.IsExit)!, "Level");
        Go(level, level.World.Find<CaveGate>()!, "Cave_01_Roots");
        Assert.InRange(FindBoss().Health!.Value, 10, 60);
    }

    [Fact]
    public void WhoComesBackFromTheFirstCaveIsAskedForNoShovel()
    {
        using var level = EnterCave();
        Go(level, level.World.FindAll<CaveGate>().Find(way => !way.IsExit)!, "Level");
        var hole = level.World.FindAll<ResourceHole>().MinBy(hole => Vector3.Distance(hole.Transform.Position, level.Hero.Transform.Position))!;
        var reach = hole.HoleEmitter.GetComponent<SphereCollider>()!.Radius + level.Hero.GetComponent<CapsuleCollider>()!.Radius;
        Assert.InRange(Vector3.Distance(hole.Transform.Position, level.Hero.Transform.Position), reach, 20);
    }

    [Theory]
    [InlineData("DistantIsland_50_Cactus", "Cave_DI_Cactus", "Desert_Vase")]
    [InlineData("DistantIsland_51_Dead", "Cave_DI_Dead", "Swamp_Skull")]
    [InlineData("DistantIsland_52_Bamboo", "Cave_DI_Bamboo", "Bamboo_Screen")]
    [InlineData("DistantIsland_53_Sakura", "Cave_DI_Sakura", "Sakura_Bonsai")]
    public void EachWildIslandHasACaveOfItsOwnWithAPieceForTheHome(string island, string cave, string piece)
    {
        using var log = new LogCapture();
        using var level = new PlayedLevel(island);
        level.Run(0.5f);
        Go(level, level.World.Find<CaveGate>()!, cave);
        OpenChest(level);
        Assert.True(level.Save.WasHomeProductPurchased(piece));
        level.Run(1.3f);
        Assert.Same(level.World.Content.Find<ModelRecipe>(piece), level.World.Find<HomeProductPackResource>()!.GetComponentInChildren<Model>()!.Shape);
        Go(level, level.World.FindAll<CaveGate>().Find(way => !way.IsExit)!, island);
        Assert.Empty(log.Errors);
    }

    [Fact]
    public void WhoHasRunThroughEmbersIntoACaveComesOutBesideThem()
    {
        using var level = new PlayedLevel("DistantIsland_50_Cactus");
        level.WakeUp();
        var mouth = level.World.Find<CaveGate>()!.Trigger!.SceneObject;
        level.Save.SetCurrentPosition(mouth.Find("Return")!.Transform.Position);
        level.Restart();
        level.Run(3);
        var (hero, gate) = (Location.Instance!.PlayerCharacter!, level.World.Find<CaveGate>()!.Trigger!.Transform.Position);
        Assert.True(hero.Health!.IsHealthFull(), $"He has lost {hero.Health.InitialValue - hero.Health.Value}.");
        Assert.True(Vector3.Distance(hero.Transform.Position, gate) < 6, $"He is at {hero.Transform.Position}, far from the gate at {gate}.");
    }

    [Fact]
    public void AZoneBehindALockedGateWaitsForWhoHasGoneThroughIt()
    {
        using var level = new PlayedLevel("TestGround");
        level.Run(0.5f);
        AIEnemy? FindKeeper() => level.World.FindAll<AIEnemy>().Find(static foe => foe.IslandBattleZone);
        Assert.Null(FindKeeper());
        level.Visit(level.World.Find<LockerCaveGate>()!.Trigger!.Transform);
        Assert.True(level.World.RunUntil(() => FindKeeper() is not null, Travel), "Nobody is there.");
        Assert.Null(level.World.Find<LockerCaveGate>());
    }

    [Fact]
    public void AShipAsksAgainWhenTheHeroPressesOnTowardsIt()
    {
        using var level = new PlayedLevel("DistantIsland_54_Grain");
        level.WakeUp();
        var pier = level.World.Find<ShipGate>()!.Trigger!;
        level.Visit(pier.Transform);
        level.Run(1);
        UIScreenLayout.FindScreen<IslandsMapScreen>()!.OnBackButtonPressed(new BackButtonPressedEventArgs());
        // A step towards it may only be a look at the sea.
        for (var step = 0; step < 3; step++)
        {
            level.Walk(Key.Down, 0.2f);
            level.Run(2);
        }
        Assert.Equal((0, false), (UIScreenLayout.Screens.Count, pier.WasEntered));
        level.World.Input.Hold(Key.Down);
        Assert.True(level.World.RunUntil(() => pier.WasEntered || Location.Instance?.LevelName != "DistantIsland_54_Grain", 2), "The ship does not take him.");
    }

    /// <summary>The hero's way leads along the ship's deck.</summary>
    [Theory]
    [InlineData(0.6f)]
    [InlineData(0.8f)]
    [InlineData(1)]
    [InlineData(1.5f)]
    public void WhoHasRolledUpTheChartCanRunAshoreSlantwiseAndStopAnywhere(float time)
    {
        using var level = new PlayedLevel("DistantIsland_54_Grain");
        level.WakeUp();
        var pier = level.World.Find<ShipGate>()!.Trigger!;
        level.Visit(pier.Transform);
        level.Run(1);
        UIScreenLayout.FindScreen<IslandsMapScreen>()!.OnBackButtonPressed(new BackButtonPressedEventArgs());
        level.Run(1);
        level.World.Input.Hold(Key.Left);
        level.Walk(Key.Up, time);
        level.World.Input.Release(Key.Left);
        level.Run(3);
        Assert.Empty(UIScreenLayout.Screens);
        // But who runs against the ship goes aboard.
        level.Hero.GetComponent<NavAgent>()!.Warp(pier.Transform.Position + 1.5f * Vector3.UnitZ);
        level.Walk(Key.Left, 1);
        level.Run(1);
        Assert.Single(UIScreenLayout.Screens);
    }

    [Fact]
    public void WhoStaysAshoreIsNotAskedAgainWheneverHeLooksBackIntoTheWindow()
    {
        using var level = new PlayedLevel("Level");
        level.Save.IntroWasPassed = true;
        level.Save.PurchaseProduct("Cell_10Purchase");
        level.Save.PurchaseProduct("ShipPurchase");
        level.Restart();
        level.Run(0.5f);
        level.Visit(level.World.Find<ShipGate>()!.Trigger!.Transform);
        level.Run(1);
        UIScreenLayout.FindScreen<IslandMapGoScreen>()!.OnBackButtonPressed(new BackButtonPressedEventArgs());
        level.Run(1);
        Assert.Empty(UIScreenLayout.Screens);
        level.World.ReportFocus(false);
        level.World.ReportFocus(true);
        level.Run(1);
        Assert.Empty(UIScreenLayout.Screens);
    }

    [Theory]
    [InlineData("DI_49_Build_Monument")]
    [InlineData("DI_49_Thaw_Ship")]
    public void TheCardCountsTheSameInACaveAsOnTheIsland(string mission)
    {
        using var level = new PlayedLevel();
        level.SkipTo(mission);
        new Player(level).Begin();
        level.Run(5);
        var counted = Count();
        Assert.NotEmpty(counted);
        Go(level, level.World.Find<CaveGate>()!, "Cave_DI_Winter");
        Assert.Equal(counted, Count());

        static List<(ResourceType, int, int)> Count() => [.. Guide.Current.Price.Select(static part => (part.Type, part.Count, Guide.Current.CountLacking(part.Type)))];
    }

    private static void OpenChest(PlayedLevel level)
    {
        var chest = level.World.Find<BossChestResourceAction>()!;
        chest.GetComponent<ChestResourceCollectAction>()!.FakeCollect();
        chest.OnCollected();
    }

    private static PlayedLevel EnterCave()
    {
        var level = new PlayedLevel("Level");
        level.Save.IntroWasPassed = true;
        // The way there, too, or he would begin at the pier.
        Array.ForEach(["Cell_01Purchase", "Cell_06Purchase", "Cell_07Purchase"], level.Save.PurchaseProduct);
        level.Restart();
        level.Run(0.5f);
        Go(level, level.World.Find<CaveGate>()!, "Cave_01_Roots");
        return level;
    }

    /// <summary>Lets the hero take a step towards a gate, and stop there.</summary>
    /// <param name="distance">Metres from the middle of the gate to the place where the hero begins.</param>
    private static void StopBefore(PlayedLevel level, LevelReloadTrigger gate, float distance)
    {
        level.Hero.GetComponent<NavAgent>()!.Warp(gate.Transform.Position + distance * gate.Transform.Forward);
        level.Walk(gate.Transform.Forward.Z > 0 ? Key.Down : Key.Up, 0.05f);
    }

    private static void Go(PlayedLevel level, BaseGate gate, string target)
    {
        level.Visit(gate.Trigger!.Transform);
        Assert.True(level.World.RunUntil(() => Location.Instance?.LevelName == target && Location.WasPlayerSpawned, Travel), $"{gate.SceneObject.Path} does not lead to {target}.");
        level.Run(0.5f);
    }
}
