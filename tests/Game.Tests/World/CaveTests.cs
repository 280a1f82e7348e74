using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class CaveTests
{
    [Fact]
    public void ACaveLooksTheSameUntilTheHeroHasGrown()
    {
        var (first, again, later) = (Describe(0), Describe(0), Describe(2));
        Assert.Equal(first, again);
        Assert.NotEqual(first, later);
        Assert.Equal(first.Count, first.Distinct().Count());

        static List<string> Describe(int enemyLevel)
        {
            using var level = new PlayedLevel("Level");
            level.Save.AddPlayerXP(10_000, Vector3.Zero);
            level.Save.EnemyLevelIndex = level.Save.PlayerXPLevel + enemyLevel;
            level.Game.CurrentLevelName = "Cave_02_Bones";
            level.Game.RestartLevel(showTransition: false);
            Assert.True(level.World.RunUntil(() => CaveEnemySet.Instance is not null && Location.WasPlayerSpawned, 5));
            Assert.Single(CaveEnemySet.Instance!.Enemies, foe => foe.IsBoss);
            return [.. CaveEnemySet.Instance.Enemies.Select(foe => $"{foe.EntityId.Id} {foe.Type} at {foe.Transform.Position}")];
        }
    }

    [Fact]
    public void EachFallenFoeCountsAndTheBossForAllWhoAreLeft()
    {
        using var level = new PlayedLevel("Cave_DI_Grain");
        var (cave, hero) = (CaveEnemySet.Instance!, level.Hero.GetComponent<CharacterHealth>()!);
        var all = cave.Enemies.Count;
        Assert.Equal((0, all), cave.Count);
        Kill(cave.Enemies.Find(static foe => !foe.IsBoss)!);
        Assert.Equal((1, all), cave.Count);
        Kill(cave.Enemies.Find(static foe => foe.IsBoss)!);
        Assert.Equal((all, all), cave.Count);

        void Kill(AIEnemy foe) => foe.Health!.TakeDamage(hero, 100_000, critical: false, respawnAtNearestPoint: false);
    }

    [Fact]
    public void TheTaskCardCountsFoesWithTheirSignInTheCave()
    {
        using var level = new PlayedLevel();
        level.SkipTo("CompleteCave_1");
        new Player(level).Begin();
        Assert.False(HasSign());
        level.Game.CurrentLevelName = "Cave_02_Bones";
        level.Game.RestartLevel(showTransition: false);
        Assert.True(level.World.RunUntil(() => CaveEnemySet.Instance is not null && Location.WasPlayerSpawned, 5));
        new Player(level).Begin();
        Assert.True(HasSign());

        bool HasSign() => level.World.Find<TaskCard>()!.SceneObject.Find("Task/Bar/Counted/Foes")!.GetComponent<Image>()!.Enabled;
    }

    /// <summary>Two equal rooms on the same side would make the player believe that he has run in a circle.</summary>
    [Fact]
    public void ARoomThatReturnsLiesOnTheOtherSide()
    {
        using var level = new PlayedLevel("Cave_DI_Grain");
        var rooms = level.World.FindAll<CaveWings>().Select(static wings => wings.GetComponent<CaveChunk>()!).GroupBy(static piece => piece.Type).First(static same => same.Count() > 1).ToList();
        var (first, second) = (Describe(rooms[0]), Describe(rooms[1]));
        Assert.NotEqual(first, second);
        Assert.Equal(first, second.Select(static place => place with { X = -place.X }));
        Assert.All(second, place => Assert.True(level.World.Navigation.TrySample(rooms[1].Transform.TransformPoint(place), 0.5f, Location.Instance!.PlayerCharacter!.Agent.Areas, out _)));

        static List<Vector3> Describe(CaveChunk room) => [.. room.GetComponentsInChildren<AIEnemySpawnPoint>().Select(static foe => foe.Transform.LocalPosition)];
    }

    /// <summary>The chest may lie in a ring of toadstools or in the ribs of a giant.</summary>
    [Theory]
    [InlineData("Cave_01_Roots")]
    [InlineData("Cave_02_Bones")]
    [InlineData("Cave_DI_Cactus")]
    [InlineData("Cave_DI_Dead")]
    [InlineData("Cave_DI_Sakura")]
    public void WhoHeadsForAChestGetsThere(string cave)
    {
        const float Reach = 1.3f;
        using var level = new PlayedLevel(cave);
        var hero = Location.Instance!.PlayerCharacter!.Agent;
        var chests = level.World.FindAll<CaveChunk>().Where(static piece => piece.Type != CaveChunkType.BossArena).Select(static piece => piece.SceneObject.Find("Chest")).OfType<SceneObject>().ToList();
        Assert.NotEmpty(chests);
        foreach (var (chest, aside) in from chest in chests from aside in new[] { -1, -0.5f, 0, 0.5f, 1 } select (chest.Transform.Position, aside))
        {
            hero.Warp(new Vector3(0, 0, chest.Z + aside));
            var way = Vectors.Direction((chest - hero.Transform.Position) with { Y = 0 });
            Assert.True(Enumerable.Range(0, 180).Any(_ => IsThere()), $"Who comes from {aside} m beside the chest at {chest} is held at {hero.Transform.Position}.");

            bool IsThere()
            {
                hero.Lead(0.08f * way);
                return Vector3.Distance(hero.Transform.Position with { Y = 0 }, chest with { Y = 0 }) < Reach;
            }
        }
    }

    [Fact]
    public void TheArenaOfALordHasItsOwnTuneAndShowsHisHealthUntilHeFalls()
    {
        using var level = new PlayedLevel("Cave_01_Roots");
        bool Plays(string tune) => SoundFennelger.Instance!.GetComponentsInChildren<AudioSource>().Exists(source => source.IsPlaying && source.Clip?.Name == tune);
        Assert.Equal((true, false), (Plays("Cave"), Plays("Fight")));
        var fight = level.World.Find<EnemyBattleTrigger>()!;
        // Somebody was here before. The bar does not show his blows as a new one.
        var lord = CaveEnemySet.Instance!.Enemies.Find(foe => foe.IsBoss)!.Health!;
        lord.Value = lord.InitialValue / 2;
        level.Hero.GetComponent<NavAgent>()!.Warp(fight.SceneObject.Transform.Position);
        Assert.True(level.World.RunUntil(() => level.World.Find<UIHealthBar>() is not null, 5));
        Assert.InRange(level.World.Find<UIHealthBar>()!.SceneObject.Find("Trail")!.GetComponent<BarFill>()!.Amount, 0.4f, 0.6f);
        Assert.Equal((true, true), (Plays("Fight"), level.World.Find<UIHealthBar>() is not null));
        // Some others may live on, but the way out lies ahead.
        var sign = level.World.Find<UIAlertIcon>()!.SceneObject;
        CaveEnemySet.Instance!.Enemies.Find(foe => foe.IsBoss)!.Health!.FakeKill();
        level.Run(8);
        Assert.Equal((false, true), (sign.IsActive, Enemy.ActiveEnemies.Count > 0));
        Assert.Equal((false, true, false), (Plays("Fight"), Plays("Cave"), level.World.Find<UIHealthBar>() is not null));
    }

    [Fact]
    public void ALordComesToWhomHeSees()
    {
        using var level = new PlayedLevel("Cave_05_Crystal");
        var lord = CaveEnemySet.Instance!.Enemies.Find(foe => foe.IsBoss)!;
        var home = lord.Transform.Position;
        level.Hero.GetComponent<NavAgent>()!.Warp(home - Vector3.UnitZ * 5);
        level.Run(1.5f);
        Assert.InRange(home.Z - lord.Transform.Position.Z, 0.5f, 5);
    }

    /// <summary>A hero beside the fountain fights on; further back he has left the fight.</summary>
    [Theory]
    [InlineData(-1.5f, false)]
    [InlineData(-1.1f, false)]
    [InlineData(-0.5f, true)]
    [InlineData(0, true)]
    [InlineData(0.9f, true)]
    [InlineData(1.5f, true)]
    [InlineData(2.1f, true)]
    [InlineData(2.6f, true)]
    public void NoLordStandsBeforeTheHeroInPeace(float way, bool fights)
    {
        using var level = new PlayedLevel("Cave_04_Spiders");
        level.Save.EnsureItemEquipped("wooden_sword", ItemRarity.Common);
        level.Save.UnlockUpgrade(UpgradeType.PlayerAttackPower);
        foreach (var foe in CaveEnemySet.Instance!.Enemies)
            foe.SceneObject.SetActive(foe.IsBoss);
        var lord = CaveEnemySet.Instance.Enemies.Find(foe => foe.IsBoss)!;
        lord.GetComponentInChildren<AISuperAttack>()!.Enabled = false;
        var fountain = level.World.Find<HealingFountain>()!.Transform.Position;
        var hero = Location.Instance!.PlayerCharacter!;
        hero.Health.SetParameters(10_000, 0);
        hero.Agent.Warp(fountain + new Vector3(2.6f, 0, 3));
        lord.NavMeshAgent.Warp(hero.Transform.Position + 3 * Vector3.UnitZ);
        level.Run(1);
        hero.Agent.Warp(fountain + new Vector3(2.6f, 0, way - 0.6f));
        level.Run(5);
        var health = lord.Health!.Value;
        level.Run(2);
        Assert.Equal(fights, lord.Health.Value < health);
        Assert.Equal(fights, Vector3.Distance(lord.Transform.Position, hero.Transform.Position) < 7);
    }

    /// <summary>The hero draws the boss out of his arena. The boss goes home when he has lost the hero.</summary>
    [Fact]
    public void AFightLastsForWhoStepsBackAndShootsOn()
    {
        using var level = new PlayedLevel("Cave_04_Spiders");
        foreach (var foe in CaveEnemySet.Instance!.Enemies)
            foe.SceneObject.SetActive(foe.IsBoss);
        var lord = CaveEnemySet.Instance.Enemies.Find(foe => foe.IsBoss)!;
        var hero = Location.Instance!.PlayerCharacter!;
        var backpack = level.Session.SceneObject.Find("Inventory")!.GetComponent<Group>()!;
        var ring = level.World.Find<EnemyBattleTrigger>()!.Transform.Position;
        hero.Health.SetParameters(10_000, 0);
        level.Game.RunLevel();
        level.Run(1);
        Assert.Equal((true, false), Look());
        hero.Agent.Warp(ring);
        level.Run(1);
        Assert.Equal((false, true), Look());
        hero.Agent.Warp(ring - 13 * Vector3.UnitZ);
        for (var blows = 0; blows < 5; blows++)
        {
            lord.Health!.TakeDamage(hero.Health, 5, critical: false, respawnAtNearestPoint: false);
            level.Run(1.5f);
            Assert.Equal((false, true), Look());
        }
        Assert.InRange(hero.Health.Value, 0, 9_999);
        hero.Agent.Warp(ring - 40 * Vector3.UnitZ);
        level.Run(12);
        Assert.Equal((true, false), Look());
        Assert.InRange(Vector3.Distance(lord.Transform.Position, ring), 0, 3);

        (bool HasBackpack, bool HasBar) Look() => (backpack.Alpha > 0, level.World.Find<UIHealthBar>() is not null);
    }

    /// <summary>A hero who has hurt the boss may rest at the fountain, and the fight is not forgotten. Further back he has got away.</summary>
    [Theory]
    [InlineData(0.5f, 0, true)]
    [InlineData(0.5f, -4, false)]
    [InlineData(1, 0, false)]
    public void AFightWaitsForWhoRestsInTheHall(float health, float way, bool isFight)
    {
        using var level = new PlayedLevel("Cave_DI_Sakura");
        foreach (var foe in CaveEnemySet.Instance!.Enemies)
            foe.SceneObject.SetActive(foe.IsBoss);
        var lord = CaveEnemySet.Instance.Enemies.Find(static foe => foe.IsBoss)!.Health!;
        var hero = Location.Instance!.PlayerCharacter!;
        hero.Agent.Warp(level.World.Find<EnemyBattleTrigger>()!.Transform.Position - 5 * Vector3.UnitZ);
        level.Run(0.5f);
        lord.Value = health * lord.InitialValue;
        hero.Agent.Warp(level.World.Find<HealingFountain>()!.Transform.Position + new Vector3(2.6f, 0, way));
        level.Run(10);
        Assert.Equal(isFight, level.World.Find<UIHealthBar>() is not null);
    }

    [Fact]
    public void WhatIsBrokenStaysAwayUntilTheCaveIsDone()
    {
        const string Barrel = "/Barrel: { prefab: Mashroom_Barrel, position: 3 0 3 }\n/Fights: { prefab: FightPools }\n";
        GameSaveData save;
        using (var before = new PlayedWilds(Barrel))
        {
            var barrel = before.Get<EnemyResourceEmitter>("Barrel");
            barrel.DropScroll = true;
            before.HeroHits(barrel.Health, 1);
            Assert.False(barrel.SceneObject.IsActive);
            Assert.Contains(before.World.FindAll<Resource>(), find => find is { Type: ResourceType.Scroll, Placement: "enemy_resource_emitter" });
            Assert.Single(before.World.FindAll<EnemyResourceEmitterBroken>());
            save = before.Leave();
        }
        using (var again = new PlayedWilds(Barrel, save))
        {
            Assert.False(again.Scene.Find("Barrel")!.IsActive);
            again.Save.ClearCollectCaveObjects("Wilds");
            save = again.Leave();
        }
        using var later = new PlayedWilds(Barrel, save);
        Assert.True(later.Scene.Find("Barrel")!.IsActive);
    }

    [Theory]
    [InlineData("Cave_04_Spiders")]
    [InlineData("Cave_DI_Bamboo")]
    public void WhoeverHangsInACocoonPaysForItsBlowAndMakesForTheLadder(string cave)
    {
        using var level = new PlayedLevel(cave);
        level.Save.EnsureItemEquipped("wooden_sword", ItemRarity.Common);
        level.Save.UnlockUpgrade(UpgradeType.PlayerAttackPower);
        foreach (var foe in CaveEnemySet.Instance!.Enemies)
            foe.SceneObject.SetActive(false);
        var ladder = level.World.FindAll<CaveGate>().Find(static gate => !gate.IsExit)!.Transform.Position;
        var cocoons = level.World.FindAll<EnemyResourceEmitter>().FindAll(static thing => thing.Type == EnemyResourceEmitterType.BootedCocoon);
        Assert.Equal(2, cocoons.Count);
        foreach (var cocoon in cocoons.Select(static cocoon => cocoon.Transform.Position).OrderBy(static place => place.Z))
        {
            var money = CountMoney();
            Location.Instance!.PlayerCharacter!.Agent.Warp(cocoon with { X = cocoon.X - 1.4f * MathF.Sign(cocoon.X) });
            Assert.True(level.World.RunUntil(() => level.World.Find<AICaptive>() is not null, 3), "No blow reaches him.");
            var last = Vector3.Zero;
            Assert.True(level.World.RunUntil(IsGone, 12), $"He stays at {last}.");
            Assert.InRange(CountMoney() - money, 10, 100);
            // From the lobby he is seen to climb out. From the arena he only gets out of sight.
            if (cocoon.Z < 12)
                Assert.InRange(last.Y, ladder.Y + 9, ladder.Y + 11);
            else
                Assert.InRange(last.Z, ladder.Z, cocoon.Z - 5);

            bool IsGone()
            {
                var captive = level.World.Find<AICaptive>();
                last = captive?.Transform.Position ?? last;
                return captive is null;
            }
        }

        int CountMoney() => level.Save.GetResource(ResourceStorage.PlayerStorageName, ResourceType.Money);
    }

    [Fact]
    public void AlsoASmallBarrelIsSeen()
    {
        using var wilds = new PlayedWilds("/Barrel: { prefab: Mashroom_Magic, position: 3 0 3, scale: 0.7 }\n/Fights: { prefab: FightPools }\n");
        wilds.HeroLeapsTo(3, 1.5f);
        Assert.True(Helpers.IsVisible(wilds.Hero.Transform, wilds.Get<EnemyResourceEmitter>("Barrel").Health!));
    }

    [Fact]
    public void EveryKindThatBreaksHasALookOfItsOwn()
    {
        using var wilds = new PlayedWilds("/Fights: { prefab: FightPools }");
        foreach (var kind in Enum.GetValues<EnemyResourceEmitterType>())
            Assert.Equal(kind, wilds.World.Content.FindPrefab($"{kind}")?.GetComponent<EnemyResourceEmitter>()?.Type);
    }

    [Fact]
    public void SpikesHurtWhoStandsOnThemAsTheyComeUp()
    {
        using var wilds = new PlayedWilds("/Spikes: { prefab: SpikeTrap }");
        var damage = GameSettings.Instance.GetDangeonTrapDescriptor(DungeonTrapType.Spikes)!.GetDamage();
        wilds.HeroLeapsTo(0, 0);
        wilds.Run(1.1f);
        Assert.Equal(100, wilds.Hero.Value);
        wilds.Run(0.3f);
        Assert.Equal(100 - damage, wilds.Hero.Value);
        // They sink, and he may stand there until they come again.
        wilds.Run(2);
        Assert.Equal(100 - damage, wilds.Hero.Value);
        wilds.Run(0.5f);
        Assert.Equal(100 - 2 * damage, wilds.Hero.Value);
    }

    [Theory]
    [InlineData("FlameTrap")]
    [InlineData("BeamTrap")]
    [InlineData("FireWheel")]
    [InlineData("WallTrap")]
    [InlineData("CrusherTrap")]
    public void ATrapHurtsOnlyWhoIsInItsWay(string trap)
    {
        using var wilds = new PlayedWilds($"/Trap: {{ prefab: {trap} }}");
        wilds.HeroLeapsTo(0, -5);
        wilds.Run(4);
        Assert.Equal(100, wilds.Hero.Value);
        wilds.HeroLeapsTo(0.7f, 0);
        wilds.Run(4);
        Assert.InRange(wilds.Hero.Value, 1, 99);
        var health = wilds.Hero.Value;
        wilds.HeroLeapsTo(0, 5);
        wilds.Run(4);
        Assert.Equal(health, wilds.Hero.Value);
    }

    [Fact]
    public void ADoorOpensWhenAllItsButtonsAreDown()
    {
        using var wilds = new PlayedWilds("""
            /Buttons: { DungeonButtonSet: /*, /Button: { prefab: FloorPlate, DungeonButton: { hold: false }, at: [5 0, -5 0] } }
            /Door: { prefab: BarredDoor, position: 0 9, DungeonDoor: { focusCameraOnOpen: false }, DungeonDoorButtonController: { button: ~/Buttons, door: . } }
            """);
        var (door, buttons) = (wilds.Get<DungeonDoor>("Door"), wilds.World.FindAll<DungeonButton>());
        buttons[0].Press(true);
        Assert.False(door.IsOpened);
        buttons[1].Press(true);
        Assert.Equal((true, false), (door.IsOpened, door.GetComponent<NavObstacle>()!.Enabled));
        buttons[0].Press(false);
        Assert.Equal((false, true), (door.IsOpened, door.GetComponent<NavObstacle>()!.Enabled));
    }

    [Theory]
    [InlineData(0.8f, 0, true)]
    [InlineData(0.6f, -0.6f, true)]
    [InlineData(0, -1.6f, true)]        // the player sees the hero's head over the button
    [InlineData(0, -1.9f, false)]
    [InlineData(0, 1.1f, false)]
    [InlineData(1.1f, 0, false)]
    public void AButtonGoesDownUnderTheHeroAndNotBesideHim(float x, float z, bool isPressed)
    {
        using var arena = new Arena("/Button: { prefab: FloorPlate, position: 4 4 }");
        arena.Hero.Agent.Warp(new Vector3(4 + x, 0, 4 + z));
        arena.World.Run(0.2f);
        Assert.Equal(isPressed, arena.Get<DungeonButton>("Button").Pressed);
    }

    [Theory]
    [InlineData(2.4f, 0, true)]
    [InlineData(2.2f, -2.4f, false)]                        // beside the light, though near it both ways
    public void TheButtonInTheMoonlightGoesDownOnceTheHeroIsInTheLight(float x, float z, bool isPressed)
    {
        using var hall = new PlayedLevel("Intro_3_Dungeon");
        hall.Run(0.5f);
        var button = hall.World.Find<DungeonButton>()!;
        hall.Hero.GetComponent<NavAgent>()!.Warp(button.Transform.Position + new Vector3(x, 0, z));
        hall.Run(0.2f);
        Assert.Equal(isPressed, button.Pressed);
    }

    /// <summary>In a narrow window no button is in sight from the door.</summary>
    [Fact]
    public void WhoStandsAtTheClosedDoorIsLedToItsButtons()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Complete_Princess_Cave");
        level.Game.CurrentLevelName = "Princess_Cave";
        level.Game.RestartLevel(showTransition: false);
        Assert.True(level.World.RunUntil(static () => Location.Instance?.LevelName == "Princess_Cave" && Location.WasPlayerSpawned, 5));
        level.Walk(Key.Up, 0.5f);
        var door = level.World.Find<DungeonDoor>()!;
        Assert.Null(level.World.Find<HintArrow>());
        level.Visit(door.Transform);
        level.Run(1);
        for (var left = level.World.FindAll<DungeonButton>().Count; left > 0; left--)
        {
            var next = level.World.FindAll<DungeonButton>().Find(one => one.Transform.Position == level.World.Find<HintArrow>()!.Goal)!;
            Assert.False(next.Pressed);
            next.Press(true);
            level.Run(0.6f);
        }
        Assert.Null(level.World.Find<HintArrow>());
        level.Run(5);
        Assert.True(door.IsOpened);
    }

    [Fact]
    public void ASlabFallsWithWhoStaysOnItAndLiesThereAgainWhenHeGetsUp()
    {
        using var level = new PlayedLevel("Princess_Cave");
        var slab = level.World.Find<DungeonFallingFloor>()!;
        var (tile, hero) = (slab.SceneObject.Find("Tile")!.Transform, Location.Instance!.PlayerCharacter!);
        var place = tile.Position;
        level.Save.ChangeTickets(1, "test");
        // Off and on again while it shakes: it falls once.
        level.Visit(slab.Transform);
        hero.Agent.Warp(place - 4 * Vector3.UnitZ);
        level.Run(0.2f);
        level.Visit(slab.Transform);
        Assert.True(level.World.RunUntil(() => tile.Position.Y < place.Y - 1, 3), "It does not fall.");
        Assert.True(level.World.RunUntil(() => level.World.Find<RevivePlayerScreen>() is not null, 5), "He does not fall with it.");
        Assert.DoesNotContain(hero.GetComponentsInChildren<Model>(), static part => part.ShinesThrough);      // or he seems to lie on the next slab
        level.Run(2);
        // The camera does not fall after him.
        Assert.True(GameplayCamera.Instance!.IsInPicture(place), "He takes the picture with him.");
        level.World.Ui.Click(level.World.Find<RevivePlayerScreen>()!.GetComponentInChildren<TicketRewardedVideoButtonModule>()!.TicketButton);
        level.Run(2);
        Assert.Equal(place, tile.Position);
        Assert.True(hero.Health.IsHealthFull());
        Assert.InRange(hero.Transform.Position.Y, -0.5f, 1);
        Assert.Contains(hero.GetComponentsInChildren<Model>(), static part => part.ShinesThrough);
    }

    /// <summary>Or the hero would fall through what looks like a slab.</summary>
    [Fact]
    public void ASlabThatTheHeroHasOnlyCrossedLeavesAHole()
    {
        using var level = new PlayedLevel("Princess_Cave");
        var slabs = level.World.FindAll<DungeonFallingFloor>();
        slabs.ForEach(static slab => slab.Fall());
        level.Run(3);
        Assert.All(slabs, static slab => Assert.True(slab.SceneObject.Find("Tile")!.Transform.Position.Y < -1));
    }

    [Fact]
    public void ATowerTurnsToTheHeroAndShootsAlongItsBow()
    {
        using var wilds = new PlayedWilds("/Tower: { prefab: OrcsTowerCamp }\n/Fights: { prefab: FightPools }");
        wilds.HeroLeapsTo(4, 0);
        Assert.True(wilds.World.RunUntil(() => wilds.Hero.Value < 100, 8), "It never hits.");
        wilds.HeroLeapsTo(19, 0);
        wilds.Run(3);
        var health = wilds.Hero.Value;
        wilds.Run(3);
        Assert.Equal(health, wilds.Hero.Value);
    }
}
