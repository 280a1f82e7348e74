using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class KrakenTests
{
    [Fact]
    public void APlayerGoesThroughTheDrownedCave()
    {
        using var log = new LogCapture();
        using var level = new PlayedLevel();
        level.SkipTo("Complete_Princess_Cave");
        var player = new Player(level);
        player.Begin();
        player.PlayMission();
        Assert.True(level.Save.PrincessCaveCompleted);
        Assert.Equal("Princess_Kraken", level.World.Find<GateToKrakenCave>()!.TargetLevel);
        Assert.Empty(log.Errors);
    }

    [Fact]
    public void AnAveragePlayerFreesThePrincessAndComesHomeWithHer()
    {
        using var log = new LogCapture();
        using var level = BeginAtKraken();
        var player = new Player(level) { Reaction = 0.45f, Overlooked = 0.2f };
        player.Begin();
        Assert.True(player.DefeatKraken());
        Assert.Equal(GameSaveData.LevelName, level.Save.CurrentLocation);
        Assert.Equal("Free_Princess", player.PlayMission());
        Assert.NotNull(Location.Instance!.Princess);
        Assert.Empty(log.Errors);
    }

    /// <summary>In one of these fights the hero may be lucky with the enemies who climb ashore.</summary>
    [Fact]
    public void WhoeverOnlyStandsThereIsBeaten()
    {
        Assert.InRange(Enumerable.Range(1, 5).Count(IsWon), 0, 1);

        static bool IsWon(int seed)
        {
            using var level = BeginAtKraken(seed);
            var player = new Player(level) { Overlooked = 1 };
            player.Begin();
            return player.DefeatKraken(tries: 1);
        }
    }

    /// <summary>Where the hero stands, as seen from the place that the arm has hit.</summary>
    [Theory]
    [InlineData(0, 3)]
    [InlineData(2.9f, 0.5f)]
    [InlineData(-2, -1.5f)]
    [InlineData(0.3f, -1)]
    public void WhoeverStandsAtAFallenArmStrikesIt(float x, float z)
    {
        using var arena = new Arena("/Arms: { KrakenTentacleFactory: KrakenTentacle }\n/Seal: { position: 0 6 }", prepare: save => save.UnlockUpgrade(UpgradeType.PlayerAttackPower));
        arena.Arm("wooden_sword");
        var arm = KrakenTentacle.Create(arena.Get<Transform>("Seal"));
        // It comes back from the pool hidden, and must not leave a bar in the air.
        arm.ShowHealth(true);
        Assert.Single(arena.World.FindAll<BaseHealthBar>(), static bar => bar.Type == HealthBarType.Tentacle);
        arm.ShowHealth(false);
        arm.Destroy();
        arm = KrakenTentacle.Create(arena.Get<Transform>("Seal"));
        Assert.DoesNotContain(arena.World.FindAll<BaseHealthBar>(), static bar => bar.Type == HealthBarType.Tentacle);
        arm.ShowHealth(true);
        arena.Hero.Agent.Warp(arm.Transform.Position + new Vector3(x, 0, z));
        arena.Run(1);
        Assert.True(arm.Health.Value < arm.Health.InitialValue);
    }

    /// <summary>The red ground is two metres wide to each side.</summary>
    [Theory]
    [InlineData(1.7f, true)]
    [InlineData(2.2f, false)]
    public void AnArmHurtsWhoStandsOnTheRedAndIsStruckByWhoStandsBesideIt(float x, bool isHit)
    {
        using var arena = new Arena("/Arms: { KrakenTentacleFactory: KrakenTentacle }\n/Seal: { position: 0 6 }", prepare: save => save.UnlockUpgrade(UpgradeType.PlayerAttackPower));
        arena.Arm("wooden_sword");
        var arm = KrakenTentacle.Create(arena.Get<Transform>("Seal"));
        arena.Hero.Agent.Warp(arm.Transform.Position + new Vector3(x, 0, 0));
        arm.StartRoutine(arm.Attack(null!));        // the head only looks on, and later
        arena.Run(3.5f);
        Assert.Equal((isHit, !isHit), (!arena.Hero.Health.IsHealthFull(), arm.Health.Value < arm.Health.InitialValue));
    }

    [Fact]
    public void NothingLiesOnTheRingWhileTheyFight()
    {
        using var level = new PlayedLevel("Princess_Kraken");
        level.WakeUp();
        level.Visit(level.World.Find<KrakenBoss>()!.Transform);
        level.Run(5);
        Assert.Equal((Business.Fight, 0f), (Doings.Current.Business, level.Session.SceneObject.Find("Inventory")!.GetComponent<Group>()!.Alpha));
    }

    [Fact]
    public void WhoeverGetsUpAgainIsFoughtOn()
    {
        using var level = BeginAtKraken();
        new Player(level).Begin();
        level.Save.ChangeTickets(1, "test");
        GameManager.Instance!.CurrentLevelName = "Princess_Kraken";
        GameManager.Instance.RestartLevel(showTransition: true);
        Assert.True(level.World.RunUntil(() => Location.Instance is { BossZone: true } && Location.WasPlayerSpawned, 10));
        level.WakeUp();
        var hero = Location.Instance!.PlayerCharacter!;
        hero.Agent.Warp(new Vector3(0, 0, -2));
        float Nearest() => level.World.FindAll<AIEnemy>().Where(foe => foe.IsAlive).Select(foe => Vector3.Distance(foe.Transform.Position, hero.Transform.Position)).DefaultIfEmpty(float.MaxValue).Min();
        Assert.True(level.World.RunUntil(() => Nearest() < 2, 30), "They do not come.");

        hero.Health.TakeDamage(null, float.MaxValue, false, false);
        level.Run(6);
        Assert.InRange(Nearest(), 3, 30);
        level.World.Ui.Click(level.World.Find<RevivePlayerScreen>()!.GetComponentInChildren<TicketRewardedVideoButtonModule>()!.TicketButton);
        Assert.True(level.World.RunUntil(() => Nearest() < 2, 10), "They stay away.");
        Assert.True(hero.Health.Alive);
    }

    private static PlayedLevel BeginAtKraken(int seed = 1)
    {
        var level = new PlayedLevel(seed: seed);
        level.SkipTo("Defeat_Kraken");
        level.Save.PrincessCaveCompleted = true;
        // Whoever has come so far has bought some health, and the foes have grown with him.
        for (var i = 0; i < 4; i++)
            level.Save.AddLevel(UpgradeType.PlayerHealth);
        level.Save.EnemyLevelIndex = 3;
        level.Restart();
        return level;
    }
}
