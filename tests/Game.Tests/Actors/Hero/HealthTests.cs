using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class HealthTests
{
    [Fact]
    public void ABlowIsFeltSeenAndCounted()
    {
        using var arena = new Arena();
        var foe = arena.AddFoe(2, 0);
        var (attacks, changes) = (0, 0);
        foe.Attacked += _ => attacks++;
        foe.HealthChanged += _ => changes++;
        foe.TakeDamage(null, 12.7f, false, false);
        Assert.Equal(87.3f, foe.Value, 2);
        Assert.Equal((1, 2), (attacks, changes));
        Assert.Equal(-12, Assert.Single(SimpleCounterFactory.Instance.ActiveProducts).Value);
    }

    [Theory]
    [InlineData(49, 2, 3.4f)]
    [InlineData(149, 2, 3.75f)]
    [InlineData(49, 2, 3.2f, 4.4f)]
    [InlineData(49, 3.2f, 2, 4.4f)]
    public void NumbersOfNeighboursDoNotRunIntoEachOther(int damage, float first, float second, float third = 20)
    {
        using var arena = new Arena();
        // The camera comes nearer first.
        arena.Run(2);
        foreach (var foe in new[] { arena.AddFoe(first, 0, 1000), arena.AddFoe(second, 0, 1000), arena.AddFoe(third, 0, 1000) })
            foe.TakeDamage(null, damage, false, false);
        arena.Run(0.5f);
        var places = SimpleCounterFactory.Instance.ActiveProducts.Select(static number => number.Transform.LocalPosition + number.GetComponentInChildren<Text>()!.Transform.LocalPosition).ToArray();
        Assert.Equal(3, places.Length);
        var width = damage > 99 ? 120 : 90;
        Assert.All(places, place => Assert.DoesNotContain(places, other => other != place && MathF.Abs(other.X - place.X) < width && MathF.Abs(other.Y - place.Y) < 50));
    }

    [Fact]
    public void EachDeathIsToldOnce()
    {
        using var arena = new Arena("/Boss: { layer: Player, CharacterHealth: { id: Enemy, activeInDeath: true } }");
        var boss = arena.Get<CharacterHealth>("Boss");
        var deaths = 0;
        boss.Killed += (_, _) => deaths++;
        boss.SetParameters(10, 0);
        boss.TakeDamage(null, 15, false, false);
        boss.TakeDamage(null, 15, false, false);
        Assert.Equal((0, 1), (boss.Value, deaths));
        boss.FullHeal();
        boss.TakeDamage(null, 15, false, false);
        Assert.Equal(2, deaths);
    }

    [Fact]
    public void AHurtHeroRecoversOnceNobodyStrikesHimAnyMore()
    {
        using var arena = new Arena();
        var health = arena.Hero.Health;
        health.TakeDamage(null, 50, false, false);
        arena.Run(4);
        health.TakeDamage(null, 10, false, false);
        arena.Run(4);
        Assert.Equal(40, health.Value);
        arena.Run(10);
        Assert.True(health.IsHealthFull());
    }

    [Fact]
    public void TheDeadHurtNobodyAndDoNotRecover()
    {
        using var arena = new Arena();
        var (foe, other) = (arena.AddFoe(2, 0), arena.AddFoe(4, 0));
        foe.SetParameters(100, 5);
        foe.TakeDamage(null, 50, false, false);
        arena.Run(2);
        Assert.Equal(60, foe.Value, 0.2);
        foe.FakeKill();
        Assert.False(foe.SceneObject.IsActive);
        other.TakeDamage(foe, 50, false, false);
        Assert.Equal(100, other.Value);
        foe.SceneObject.SetActive(true);
        arena.Run(1);
        Assert.Equal(0, foe.Value);
    }

    [Theory]
    [InlineData("Location: { introScene: true }")]
    public void NothingHurtsTheHeroInThePrologue(string location)
    {
        using var arena = new Arena(location: location);
        arena.Hero.Health.TakeDamage(null, 50, false, false);
        Assert.Equal(1000, arena.Hero.Health.Value);
    }

    [Fact]
    public void AHeartWaitsForSomebodyWhoNeedsIt()
    {
        using var arena = new Arena();
        HealthResource.Create(new Vector3(0.5f, 0, 0.5f));
        var far = HealthResource.Create(new Vector3(9, 0, 0.5f));
        arena.Run(3);
        Assert.Equal(2, FakeResourceFactory.Instance.ActiveProducts.Count);
        Assert.All(FakeResourceFactory.Instance.ActiveProducts, static heart => Assert.Equal(Vector3.Zero, heart.MeshRoot.LocalScale));
        arena.Hero.Health.Value = 50;
        arena.Run(1);
        Assert.Equal([far], FakeResourceFactory.Instance.ActiveProducts);
        Assert.Equal(Vector3.One, far.MeshRoot.LocalScale);
        Assert.Equal(75, arena.Hero.Health.Value);
    }

    [Fact]
    public void AZoneBurnsAllButItsOwnSide()
    {
        using var arena = new Arena("""
            /Fire:
              layer: PlayerTrigger
              position: 10 0 0
              DamageSource: Enemy
              BoxCollider: { size: 4 4 4, isTrigger: true }
              DamageZone: { attacker: ., damagePerSecond: 10, activateOnEnble: true }
            """);
        var foe = arena.AddFoe(10, 0);
        var cries = 0;
        arena.Hero.Health.Struck += _ => cries++;
        arena.Hero.Agent.Warp(new Vector3(10, 0, 1));
        arena.Run(1);
        Assert.Equal(90, arena.Hero.Health.Value, 0.5);
        Assert.InRange(cries, 2, 3);
        Assert.Contains(SimpleCounterFactory.Instance.ActiveProducts, static number => number.Value is -3 or -4);
        Assert.Equal(100, foe.Value);
    }

    [Fact]
    public void TheFirstFountainHealsWhoRestsAtIt()
    {
        using var arena = new Arena("""
            /Fountain:
              layer: PlayerTrigger
              SphereCollider: { radius: 2, isTrigger: true }
              HealingFountain: { targetMask: Player, timer: /Timer, water: /Water }
              /Timer: { prefab: ReviveTimer }
              /Water:
            """);
        arena.Run(3);
        Assert.False(HealingFountain.HealingFountainUsedInLocation);
        arena.Hero.Health.Value = 10;
        arena.Run(1);
        Assert.Equal((10, true), (arena.Hero.Health.Value, arena.Get<Transform>("Fountain/Water").SceneObject.IsActive));
        arena.Run(1.2f);
        Assert.True(arena.Hero.Health.IsHealthFull());
        Assert.False(arena.Get<Transform>("Fountain/Water").SceneObject.IsActive);
        Assert.True(HealingFountain.HealingFountainUsedInLocation);
    }

    [Theory]
    [InlineData("2.2 0 0")]
    [InlineData("0 0 2.2")]
    [InlineData("0 0 -2.2")]
    [InlineData("0.7 0 -1.9")]
    public void AFountainShowsThatRestingWorksAlsoInTheMidstOfAFight(string place)
    {
        using var arena = new Arena($"/Fountain: {{ prefab: HealingFountain, position: {place} }}");
        Doings.Current.IsInRing = true;
        arena.Hero.Health.Value = 10;
        arena.Run(1);
        Assert.Equal(1, arena.World.Find<ResourceReviveTimer>()!.GetComponentInChildren<Group>()!.Alpha);
    }

    [Theory]
    [InlineData("", 3.5f, true)]
    [InlineData("/Bowl: { Model: ShellSpring, NavObstacle: 1.5 }", 3.5f, true)]
    [InlineData("", 4.5f, false)]
    public void AFountainHealsWhoSeemsToStandAtIt(string bowl, float distance, bool heals)
    {
        using var arena = new Arena(FormattableString.Invariant($"/Fountain: {{ prefab: HealingFountain, position: {distance} 0 0, {bowl} }}").Replace(",  }", " }", StringComparison.Ordinal));
        arena.Hero.Health.Value = 10;
        arena.Run(3);
        Assert.Equal(heals, arena.Hero.Health.IsHealthFull());
    }

    [Theory]
    [InlineData(0.9f, false, true)]
    [InlineData(0.9f, true, false)]
    [InlineData(0.5f, true, true)]
    public void AFountainIsKeptForWhoNeedsItOrRests(float health, bool fights, bool heals)
    {
        using var arena = new Arena("/Fountain: { prefab: HealingFountain, position: -2.6 0 0 }", prepare: static save => save.UnlockUpgrade(UpgradeType.PlayerAttackPower));
        arena.Arm("wooden_sword");
        if (fights)
            arena.AddFoe(1.5f, 0, 1_000_000);
        arena.Hero.Health.Value = health * arena.Hero.Health.InitialValue;
        arena.Run(5);
        Assert.Equal(heals, HealingFountain.HealingFountainUsedInLocation);
    }

    [Fact]
    public void HisHealthIsSeenOnlyWhileItMatters()
    {
        using var arena = new Arena();
        var enemy = arena.World.CreateObject("Crab").AddComponent<Enemy>();
        enemy.Transform.Position = new Vector3(30, 0, 0);
        arena.Run(1);
        Assert.False(IsSeen());
        enemy.Transform.Position = new Vector3(6, 0, 0);
        arena.Run(0.2f);
        Assert.True(IsSeen());
        enemy.Transform.Position = new Vector3(30, 0, 0);
        arena.Run(6);
        Assert.False(IsSeen());
        arena.Hero.Health.TakeDamage(null, 1, false, false);
        arena.Run(0.2f);
        Assert.True(IsSeen());
        Assert.True(arena.World.RunUntil(arena.Hero.Health.IsHealthFull, 20));
        arena.Run(2);
        Assert.True(IsSeen());
        arena.Run(4);
        Assert.False(IsSeen());

        bool IsSeen() => HealthBarFactory.Instance.ActiveProducts.Single().GetComponent<Group>()!.Alpha > 0;
    }

    [Fact]
    public void HisHealthMovesOverHisHeadOnlyWhileAFoeIsClose()
    {
        using var arena = new Arena();
        var enemy = arena.World.CreateObject("Golem").AddComponent<Enemy>();
        Doings.Current.IsInRing = true;
        foreach (var distance in (ReadOnlySpan<float>)[7, 1, 7])
        {
            enemy.Transform.Position = new Vector3(0, 0, -distance);
            arena.Run(2);
            Assert.Equal(distance < 3, Doings.Current.IsBehindFoe);
        }
    }

    /// <summary>A bird that got away would carry its health bar about the island for minutes.</summary>
    [Fact]
    public void WhatGameHasLeftIsSeenOnlyForAWhileAfterEachHit()
    {
        using var arena = new Arena();
        var bar = BaseHealthBar.Create(HealthBarType.AnimalRed, arena.Hero.Transform)!;
        foreach (var rest in (ReadOnlySpan<float>)[0.6f, 0.2f])
        {
            bar.Value = rest;
            arena.Run(0.5f);
            Assert.Equal(1, bar.GetComponent<Group>()!.Alpha);
            arena.Run(6);
            Assert.Equal(0, bar.GetComponent<Group>()!.Alpha);
        }
    }

    [Fact]
    public void ABarIsAtItsPlaceInItsFirstPicture()
    {
        using var arena = new Arena();
        ((HeadlessWindow)arena.World.Platform.Window).Size = new Vector2(540, 1170);
        arena.AddFoe(2, 0).SceneObject.AddComponent<Enemy>();
        arena.Run(2);
        BaseHealthBar? bar = null;
        // Most come in the midst of a tick, when it is too late for them to take part in it.
        arena.Hero.StartRoutine(Appear());
        Assert.True(arena.World.RunUntil(() => bar?.GetComponent<Group>()!.Alpha > 0, 1));
        var first = bar!.Transform.LocalPosition;
        arena.World.Tick();
        Assert.InRange(Vector3.Distance(first, bar.Transform.LocalPosition), 0, 20);

        IEnumerator<Wait> Appear()
        {
            yield return Wait.Frame;
            bar = BaseHealthBar.Create(HealthBarType.Player, arena.Hero.Transform, 0.5f);
        }
    }
}
