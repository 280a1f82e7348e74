using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class EnemyTests
{
    private const string Turtle = "/Turtle: { prefab: TurtleShellEnemy, EntityId: turtle }\n";

    [Fact]
    public void ATurtleGoesForWhomItSeesAndBitesAfterAWarning()
    {
        using var wilds = new PlayedWilds(Turtle);
        var turtle = wilds.Get<AIEnemy>("Turtle");
        // It leaves alone who works beside its ring.
        wilds.HeroLeapsTo(0, -4);
        wilds.Run(2);
        Assert.False(turtle.Triggered);

        wilds.HeroLeapsTo(0, -3);
        wilds.World.RunUntil(() => turtle.Attack.Targets.Count > 0, 5);
        Assert.True(turtle.Triggered);
        Assert.Equal(100, wilds.Hero.Value);
        wilds.Run(0.8f);
        Assert.Equal(100, wilds.Hero.Value);
        wilds.Run(0.3f);
        Assert.Equal(92, wilds.Hero.Value);
        wilds.Run(2.6f);
        Assert.Equal(84, wilds.Hero.Value);

        // He runs away, and it goes home.
        wilds.HeroLeapsTo(0, -19);
        wilds.Run(6);
        Assert.InRange(turtle.Transform.Position.Length(), 0, 1);
        Assert.Equal(84, wilds.Hero.Value);
    }

    [Fact]
    public void ALordHasTheHealthOfHisPlaceAndNobodyElseGetsIt()
    {
        using var wilds = new PlayedWilds("/Lord: { AIEnemySpawnPoint: { types: Slime, ownHealth: 777 } }");
        var (lord, usual) = (wilds.Get<AIEnemySpawnPoint>("Lord").Create(new Random(1), 0), GameSettings.Instance.GetEnemyDescriptor(AIEnemyType.Slime)!.GetHealth());
        Assert.Equal(777, lord.Health!.Value);
        lord.Destroy();
        var next = AIEnemy.Create(AIEnemyType.Slime, Vector3.Zero, Quaternion.Identity, disableDrop: true);
        Assert.Equal((lord, usual), (next, next.Health!.Value));
    }

    [Fact]
    public void WhoIsHitFromAfarLooksWhereItCameFromAndGoesHome()
    {
        using var wilds = new PlayedWilds(Turtle);
        var turtle = wilds.Get<AIEnemy>("Turtle");
        wilds.HeroLeapsTo(12, 0);
        wilds.HeroHits(turtle.Health);
        wilds.HeroLeapsTo(-19, -19);

        Assert.True(wilds.World.RunUntil(() => turtle.Transform.Position.X > 11, 8), "It did not look.");
        wilds.Run(9);
        Assert.InRange(turtle.Transform.Position.Length(), 0, 1);
    }

    [Fact]
    public void ABeatenEnemyIsCountedAndItsBodySinks()
    {
        using var wilds = new PlayedWilds("");
        var slime = AIEnemy.Create(AIEnemyType.Slime, new Vector3(3, 0, 3), Quaternion.Identity, disableDrop: false);
        var deaths = 0;
        slime.Killed += _ => deaths++;
        wilds.Run(1);
        wilds.HeroKills(slime);
        wilds.HeroKills(slime);

        Assert.Equal(1, deaths);
        Assert.Equal(1, wilds.Save.GetEnemyKilledCount(AIEnemyType.Slime));
        Assert.Equal(GameSettings.Instance.EnemyKillXP, wilds.Save.PlayerXP);
        Assert.Empty(wilds.Enemies);
        var body = Assert.Single(AIEnemyDeathFactory.Instance.ActiveProducts);
        Assert.Equal(slime.Transform.Position, body.Transform.Position);
        wilds.Run(8.5f);
        Assert.All(body.SceneObject.GetComponentsInChildren<Model>(), part => Assert.InRange(part.Bounds.Max.Y, -1, 0.01f));
        wilds.Run(1);
        Assert.Empty(AIEnemyDeathFactory.Instance.ActiveProducts);

        // The next one comes from the pool with all its strength, and does not long for the place where the last one fell.
        var next = AIEnemy.Create(AIEnemyType.Slime, new Vector3(-6, 0, 6), Quaternion.Identity, disableDrop: false);
        Assert.Same(slime, next);
        Assert.Equal((45, true), (next.Health!.Value, next.IsAlive));
        wilds.Run(3);
        Assert.Equal(-6, next.Transform.Position.X, 0.1f);
    }

    [Fact]
    public void ABlowPushesAnEnemyButNotItsBody()
    {
        using var wilds = new PlayedWilds("/Turtle: { prefab: TurtleShellEnemy, CharacterHealth: { activeInDeath: true }, AIEnemy: { skipSpawnDeath: true } }", settings: "enemySettings: { attackedEnemyPushOff: true }");
        var turtle = wilds.Get<AIEnemy>("Turtle");
        wilds.HeroLeapsTo(0, -3);
        wilds.Run(1);
        var stand = turtle.Transform.Position;
        wilds.HeroHits(turtle.Health);
        wilds.Run(0.27f);
        Assert.InRange(turtle.Transform.Position.Z - stand.Z, 0.9f, 1.1f);

        wilds.HeroKills(turtle);
        var place = turtle.Transform.Position;
        var health = wilds.Hero.Value;
        wilds.HeroLeapsTo(0, -5);
        wilds.Run(4);
        Assert.True(turtle.SceneObject.IsActive);
        Assert.Equal((place, health), (turtle.Transform.Position, wilds.Hero.Value));
    }

    [Fact]
    public void WhoStepsOutOfABlowIsNotHitAndMayStrikeFreely()
    {
        using var wilds = new PlayedWilds(Turtle);
        var turtle = wilds.Get<AIEnemy>("Turtle");
        var mark = turtle.SceneObject.Find("Reach/Aim/Mark")!;
        wilds.HeroLeapsTo(0, -1.2f);
        Assert.True(wilds.World.RunUntil(() => mark.IsActive, 2), "It strikes without a warning.");
        var period = turtle.Attack.AttackPeriod;
        wilds.HeroLeapsTo(0, -2.4f);
        Assert.True(wilds.World.RunUntil(() => !mark.IsActive, 1), "It breaks its blow off.");
        Assert.Equal(100, wilds.Hero.Value);

        // It lies there for longer than after a hit, and then strikes as before.
        wilds.HeroLeapsTo(0, -1.2f);
        wilds.Run(period - turtle.Attack.StartAttackTime + 0.5f);
        Assert.Equal((false, 100), (mark.IsActive, wilds.Hero.Value));
        Assert.True(wilds.World.RunUntil(() => mark.IsActive, 1), "It does not get up again.");
        Assert.Equal(period, turtle.Attack.AttackPeriod, 0.01f);
    }

    [Theory]
    [InlineData("Golem")]
    [InlineData("Dragon")]
    [InlineData("Spider2")]
    public void ABossHitsTheGroundWhenItShakes(string kind)
    {
        using var wilds = new PlayedWilds($"/Boss: {{ prefab: {kind}Enemy, EntityId: boss }}");
        LocalizationService.Instance.Run();
        wilds.Run(1);
        wilds.HeroKills(wilds.Get<AIEnemy>("Boss"));
        var body = Assert.Single(AIEnemyDeathFactory.Instance.ActiveProducts).GetComponentInChildren<Animator>()!;
        wilds.Run(0.3f);
        Assert.Equal("Sway", body.CurrentState().Name);
        wilds.Run(BossFall.ThudTime - 0.3f);
        Assert.Equal("Dead", body.CurrentState().Name);
        Assert.InRange(body.CurrentState().Time, 0.36f, 0.46f);
    }

    [Theory]
    [InlineData("Dragon")]
    [InlineData("Bat")]
    [InlineData("Slime")]
    [InlineData("Orc")]
    public void ABlowHurtsWhenItIsSeenToLand(string kind)
    {
        using var wilds = new PlayedWilds($"/Foe: {{ prefab: {kind}Enemy, EntityId: foe }}");
        var figure = wilds.Get<AIEnemy>("Foe").Animator.GetAnimator;
        wilds.HeroLeapsTo(0, -1.5f);
        Assert.True(wilds.World.RunUntil(() => wilds.Hero.Value < 100, 5));
        var clip = figure.Clips.Single(clip => clip.Name == figure.CurrentState().Name.ToLowerInvariant());
        Assert.Equal(clip.Events.Single(static mark => mark.Value == "Hit").Key, figure.CurrentState().Time, 0.05f);
    }

    [Fact]
    public void ABossWhoSeesNobodyWaitsInPeace()
    {
        using var wilds = new PlayedWilds("/Golem: { prefab: GolemEnemy, EntityId: golem }");
        var golem = wilds.Get<AIEnemy>("Golem");
        wilds.Run(10);
        Assert.Equal((false, false), (golem.Triggered, golem.Attack.IsAttackActive()));
    }

    [Fact]
    public void AChargeIsAnnouncedAndEndsWithTheBossAtHisOldWays()
    {
        using var wilds = new PlayedWilds("/Golem: { prefab: GolemEnemy, EntityId: golem }");
        var (golem, charge) = (wilds.Get<AIEnemy>("Golem"), wilds.World.Find<CastAndChaseAttack>()!);
        wilds.Hero.SetParameters(10_000, 0);
        wilds.HeroLeapsTo(0, -1.5f);
        Assert.True(wilds.World.RunUntil(() => charge.Active, 12), "He never charges.");
        // While he gathers himself he stands still, and can be struck for nothing.
        wilds.Run(0.5f);
        var (place, health) = (golem.Transform.Position, wilds.Hero.Value);
        wilds.Run(1.5f);
        Assert.Equal((place, health), (golem.Transform.Position, wilds.Hero.Value));
        wilds.Run(2);
        Assert.InRange(wilds.Hero.Value, 0, health - 20);
        Assert.True(wilds.World.RunUntil(() => !charge.Active, 4));
        Assert.True(golem.Attack.CanAttack);
    }

    [Fact]
    public void TheLineOfAChargeStaysOnItsVictim()
    {
        using var wilds = new PlayedWilds("/Golem: { prefab: GolemEnemy, EntityId: golem }");
        var (charge, line) = (wilds.World.Find<CastAndChaseAttack>()!, wilds.World.Find<BaseAimLine>()!);
        wilds.HeroLeapsTo(0, -1.5f);
        Assert.True(wilds.World.RunUntil(() => charge.Active, 12), "He never charges.");
        wilds.HeroLeapsTo(4, 0);
        wilds.Run(2.8f);
        var way = Vector3.Normalize((wilds.Hero.Transform.Position - line.Transform.Position) with { Y = 0 });
        Assert.InRange(Vector3.Dot(way, line.Transform.Forward), 0.99f, 1.01f);
    }

    [Fact]
    public void AChargeHurtsItsVictimAndEndsBeforeHim()
    {
        using var wilds = new PlayedWilds("/Golem: { prefab: GolemEnemy, EntityId: golem }");
        var charge = wilds.World.Find<CastAndChaseAttack>()!;
        wilds.Hero.SetParameters(10_000, 0);
        wilds.HeroLeapsTo(0, -5);
        Assert.True(wilds.World.RunUntil(() => charge.Active, 12), "He never charges.");
        wilds.HeroLeapsTo(0, -5);
        wilds.Run(3);
        var health = wilds.Hero.Value;
        Assert.True(wilds.World.RunUntil(() => !charge.Active, 6), "He never stops.");
        Assert.InRange(wilds.Hero.Value, 0, health - 1);
        Assert.InRange(wilds.FromHero(charge.AIEnemy), 1.5f, 2);
    }

    [Fact]
    public void AStarHasRoomBetweenItsLines()
    {
        using var wilds = new PlayedWilds("/Plant: { prefab: MonsterPlantEnemy, EntityId: plant }\n/Fights: { prefab: FightPools }");
        var star = wilds.World.Find<EvilMageBossAttack>()!;
        wilds.HeroLeapsTo(0, -4);
        Assert.True(wilds.World.RunUntil(() => star.Active, 9), "It has no star.");
        var facing = star.Transform.Rotation;
        var gap = Vector3.Transform(Vector3.Transform(Vector3.UnitZ * 4, Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI / 6)), facing);
        wilds.HeroLeapsTo(gap.X, gap.Z);
        var health = wilds.Hero.Value;
        Assert.True(wilds.World.RunUntil(() => ProjectilesFactory.Instance.ActiveProducts.Count(shot => shot.Type == BulletType.Acid) >= 6, 2), "Nothing flies.");
        Assert.True(wilds.World.RunUntil(() => !star.Active, 3));
        Assert.Equal(health, wilds.Hero.Value);
    }

    [Theory]
    [InlineData(3600, 60)]          // a long rest heals it
    [InlineData(-3600, 45)]         // a clock that was set back hurts nobody
    public void ACaveKeepsTheWoundsOfItsFoes(int secondsAway, float expected)
    {
        var now = new DateTime(2030, 1, 1);
        GameSaveData save;
        using (var before = new PlayedWilds(Turtle, now: now))
        {
            var turtle = before.Get<AIEnemy>("Turtle");
            before.HeroHits(turtle.Health, 15);
            turtle.StoreHealthCondition();
            turtle.IslandCaveStateContainer.UpdateStoreTime();
            save = before.Leave();
        }
        using var after = new PlayedWilds(Turtle, save, now.AddSeconds(secondsAway));
        var again = after.Get<AIEnemy>("Turtle");
        again.RestoreHealthCondition();
        Assert.Equal(expected, again.Health!.Value, 1f);
    }

    [Fact]
    public void WhoeverStrikesTheHeroFromNearCanBeStruckBack()
    {
        using var wilds = new PlayedWilds("/Fights: { prefab: FightPools }");
        var (arm, body) = (GameSettings.Instance.GetWeaponDescriptor("wooden_sword")!.AttackRadius, wilds.Hero.GetComponent<CapsuleCollider>()!.Radius);
        var foes = Enum.GetValues<AIEnemyType>().Select(type => (Type: type, Prefab: wilds.World.Content.FindPrefab($"{type}Enemy")))
            .Where(foe => foe.Type != AIEnemyType.Tentacle && foe.Prefab?.GetComponentInChildren<CharacterMeleeAttack>(includeInactive: true) is not null).ToList();
        Assert.NotEmpty(foes);
        Assert.All(foes, foe => Assert.True(
            arm + foe.Prefab!.GetComponent<CapsuleCollider>()!.Radius + 0.01f >= GameSettings.Instance.GetEnemyDescriptor(foe.Type)!.AttackRadius + body,
            $"The {foe.Type} reaches further than the hero."));
    }

    [Theory]
    [InlineData("SkeletonSwordsman", 0.4f)]
    [InlineData("SkeletonArcher", 0)]
    [InlineData("Slime", -0.3f)]
    [InlineData("Golem", 0.4f)]
    public void WhomTheHeroRunsIntoStepsOutOfHim(string kind, float z)
    {
        using var wilds = new PlayedWilds($"/Fights: {{ prefab: FightPools }}\n/Foe: {{ prefab: {kind}Enemy, EntityId: foe }}");
        var foe = wilds.Get<AIEnemy>("Foe");
        wilds.Hero.SetParameters(10_000, 0);
        wilds.HeroLeapsTo(0, -1.8f);
        wilds.Run(1);
        wilds.HeroLeapsTo(foe.Transform.Position.X, foe.Transform.Position.Z + z);
        wilds.Run(0.7f);
        Assert.InRange(wilds.FromHero(foe), 1.2f, 1.9f);
    }

    /// <summary>They would stand at its edge, three steps before the hero, and neither of them would strike.</summary>
    [Fact]
    public void CommonFoesFollowTheHeroOntoTheGroundOfALord()
    {
        using var wilds = new PlayedWilds("""
            /Home: { NavArea: { area: EnemyGround, size: 6 1 6 } }
            /Slime: { prefab: SlimeEnemy, EntityId: slime, position: 0 0 -4 }
            """);
        wilds.Hero.SetParameters(10_000, 0);
        wilds.HeroLeapsTo(0, 0);
        Assert.True(wilds.World.RunUntil(() => wilds.Hero.Value < 10_000, 6), "It never reaches him.");
    }

    [Theory]
    [InlineData(0, 0, 0.4f)]                // a wall
    [InlineData(-3, 0.4f, 0.3f)]            // a corner
    public void WithHisBackToTheEdgeOfHisGroundABossGoesAroundTheHero(float edge, float x, float z)
    {
        using var wilds = new PlayedWilds("""
            /Home: { NavArea: { area: EnemyGround, size: 6 1 6 } }
            /Boss: { prefab: GolemEnemy, EntityId: boss }
            """);
        var boss = wilds.Get<AIEnemy>("Boss");
        wilds.Hero.SetParameters(10_000, 0);
        wilds.HeroLeapsTo(0, -1.8f);
        wilds.Run(0.5f);
        boss.NavMeshAgent.Warp(new Vector3(edge, 0, -3));
        wilds.HeroLeapsTo(boss.Transform.Position.X + x, boss.Transform.Position.Z + z);
        wilds.Run(2);
        Assert.InRange(wilds.FromHero(boss), 1.5f, 2);
    }

    [Theory]
    [InlineData("Cthulhu", 3.25f)]          // a sword
    [InlineData("Cthulhu", 7.5f)]           // a bow, from where he sees nobody
    [InlineData("ZombieDead2", 3.05f)]
    public void WhoStrikesABossFromBeyondHisGroundDrawsHimOut(string kind, float distance)
    {
        using var wilds = new PlayedWilds($$"""
            /Home: { NavArea: { area: EnemyGround, size: 6 1 6 } }
            /Boss: { prefab: {{kind}}Enemy, EntityId: boss }
            """);
        var boss = wilds.Get<AIEnemy>("Boss");
        wilds.Hero.SetParameters(10_000, 0);
        boss.GetComponentInChildren<AISuperAttack>()!.Enabled = false;
        boss.NavMeshAgent.Warp(new Vector3(0, 0, -3));
        var beyond = boss.Transform.Position.Z - distance;
        wilds.HeroLeapsTo(0, beyond);
        wilds.HeroHits(boss.Health);
        wilds.Run(5);
        Assert.InRange(wilds.Hero.Value, 0, 9_999);

        // At home again he minds nobody who only passes by.
        wilds.HeroLeapsTo(0, 18);
        wilds.Run(10);
        var health = wilds.Hero.Value;
        wilds.HeroLeapsTo(0, -10);
        wilds.Run(4);
        Assert.Equal(health, wilds.Hero.Value);
        Assert.InRange(boss.Transform.Position.Z, -1, 1);
    }

    [Fact]
    public void WhoeverFellInACaveStaysThereWhenTheGameIsThrownOut()
    {
        const string Cave = "/Foes: { CaveEnemySet: ~/Turtle }\n" + Turtle + "/Fights: { prefab: FightPools }\n";
        GameSaveData save;
        using (var before = new PlayedWilds(Cave))
        {
            before.HeroKills(before.Get<AIEnemy>("Turtle"));
            save = before.Leave();
        }
        using var after = new PlayedWilds(Cave, save);
        after.World.Find<CaveEnemySet>()!.RestoreHealthCondition();
        Assert.False(after.Get<AIEnemy>("Turtle").SceneObject.IsActive);
    }

    [Fact]
    public void TheArenaAlwaysHasOneTurtle()
    {
        using var wilds = new PlayedWilds("/Arena: { EntityId: arena, AIArenaEnemySpawnPoint: TurtleShell }\n/Player: { prefab: Hero, position: -15 0 -15 }\n/Fights: { prefab: FightPools }");
        wilds.Run(0.5f);
        for (var i = 0; i < 3; i++)
        {
            var turtle = Assert.Single(wilds.Enemies);
            Assert.Equal($"arena-{i}", turtle.EntityId.Id);
            wilds.HeroKills(turtle);
        }
    }

    [Fact]
    public void TheNextTurtleComesWhenTheBeatenOneIsGone()
    {
        using var wilds = new PlayedWilds("/Arena: { EntityId: arena, AIArenaEnemySpawnPoint: { types: TurtleShell, pause: 2 } }\n/Player: { prefab: Hero, position: -15 0 -15 }\n/Fights: { prefab: FightPools }");
        wilds.Run(0.5f);
        wilds.HeroKills(wilds.Enemies.Single());
        wilds.Run(1.5f);
        Assert.Single(AIEnemyDeathFactory.Instance.ActiveProducts);
        Assert.True(wilds.World.RunUntil(() => wilds.Enemies.Any(), 2));
        Assert.Empty(AIEnemyDeathFactory.Instance.ActiveProducts);
    }

    [Fact]
    public void TheDeadClimbOutOnlyToWhoComesNearAndLieDownWhenHeHasGone()
    {
        using var arena = new Arena("/Creatures: { prefab: CreaturePools }\n/Grave: { prefab: OpenGraveCell, position: 8 0, /Pad: { EntityId: grave, LimitedResourceReceiver: { productId: Grave_1 } } }");
        var risen = AIEnemyFactory.Instance.ActiveProducts;
        arena.Run(3);
        Assert.Empty(risen);

        arena.Hero.Agent.Warp(new Vector3(6, 0, -3));
        arena.Run(3);
        Assert.True(Assert.Single(risen).Triggered);

        arena.Hero.Agent.Warp(new Vector3(-8, 0, 0));
        arena.Run(6);
        Assert.Empty(risen);
    }

    [Fact]
    public void WhoWaitsInPeaceTakesNoMemory()
    {
        using var wilds = new PlayedWilds(Turtle + "/Slime: { prefab: SlimeEnemy, position: 6 6 }\n/Place: { HuntingPlace: { birdCount: 1 } }\n/Perch: { BirdPoint, position: 9 1 9 }\n/Raider: { prefab: Raider }");
        wilds.Run(3);
        Assert.Equal(0, Memory.TakenBy(() => wilds.Run(0.9f)));
    }

    [Fact]
    public void AllEnemiesOfTheSettingsCanBeMade()
    {
        var content = GameContent.Shared;
        using var world = new World(content);
        var walking = GameSettings.Instance.Enemies.Select(enemy => enemy.Type).Except([AIEnemyType.OrcsBarracks, AIEnemyType.OrcsMarquee, AIEnemyType.OrcsTower]);
        var missing = walking.Where(type => content.FindPrefab($"{type}Enemy")?.GetComponent<AIEnemy>()?.Type != type);
        Assert.Empty(missing);
    }
}
