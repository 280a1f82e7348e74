using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class EnemySetTests
{
    private const string Camp = """
        /Slime: { prefab: SlimeEnemy, position: 3 0 3, EntityId: slime }
        /Turtle: { prefab: TurtleShellEnemy, position: -3 0 3, EntityId: turtle }
        /Camp: { EntityId: camp, IslandEnemySet: { enemies: [~/Slime, ~/Turtle], objectsToUnlock: ~/Reward, objectsToLock: ~/Fence } }
        /Reward:
        /Fence:

        """;

    [Fact]
    public void ACampIsFreeWhenTheLastOfItHasFallen()
    {
        using var wilds = new PlayedWilds(Camp);
        var (reward, fence) = (wilds.Scene.Find("Reward")!, wilds.Scene.Find("Fence")!);
        Assert.Equal((false, true), (reward.IsActive, fence.IsActive));
        wilds.HeroKills(wilds.Get<AIEnemy>("Slime"));
        Assert.False(reward.IsActive);
        var save = wilds.Leave();

        // The fallen stay away on the next visit.
        using var later = new PlayedWilds(Camp, save);
        Assert.False(later.Scene.Find("Slime")!.IsActive);
        later.HeroKills(later.Get<AIEnemy>("Turtle"));
        Assert.Equal((true, false), (later.Scene.Find("Reward")!.IsActive, later.Scene.Find("Fence")!.IsActive));
        Assert.True(later.Save.GetIslandEnemySet("camp").AllEnemiesAreKilled);
    }

    [Theory]
    [InlineData(5, false)]              // one of them sees him
    [InlineData(10, true)]              // one of them is shot at
    public void WhoStandsBesideAFightJoinsIt(float distance, bool isStruck)
    {
        using var wilds = new PlayedWilds("""
            /Foe: { /First: { prefab: SlimeEnemy, EntityId: first }, /Next: { prefab: SlimeEnemy, position: 0 0 6, EntityId: next }, /Far: { prefab: SlimeEnemy, position: 17 0 6, EntityId: far } }
            /Camp: { EntityId: camp, IslandEnemySet: { enemies: ~/Foe/* } }

            """);
        wilds.Hero.SetParameters(10_000, 0);
        wilds.HeroLeapsTo(0, -distance);
        if (isStruck)
            wilds.HeroHits(wilds.Get<AIEnemy>("Foe/First").Health);
        wilds.Run(7);
        Assert.Equal((true, false), (wilds.Get<AIEnemy>("Foe/Next").Triggered, wilds.Get<AIEnemy>("Foe/Far").Triggered));
    }

    [Fact]
    public void AWholeCampNeverComesAtOnce()
    {
        using var wilds = new PlayedWilds("""
            /Foe: { /A: { prefab: SlimeEnemy, EntityId: a }, /B: { prefab: SlimeEnemy, position: 0 0 3, EntityId: b }, /C: { prefab: SlimeEnemy, position: 2 0 3, EntityId: c }, /D: { prefab: SlimeEnemy, position: -2 0 3, EntityId: d } }
            /Camp: { EntityId: camp, IslandEnemySet: { enemies: ~/Foe/* } }

            """);
        wilds.Hero.SetParameters(10_000, 0);
        wilds.HeroLeapsTo(0, -5);
        wilds.Run(4);
        var foes = wilds.World.FindAll<AIEnemy>();
        Assert.Equal(3, foes.Count(static foe => foe.Triggered));
        // The next one takes the place of who has fallen.
        wilds.HeroKills(foes.Find(static foe => foe.Triggered)!);
        wilds.Run(4);
        Assert.Equal(3, wilds.World.FindAll<AIEnemy>().Count(static foe => foe.Triggered));
    }

    [Fact]
    public void TheArmsOfABeatenKingAreGoneWithHim()
    {
        using var level = new PlayedLevel("DistantIsland_46_Fishing");
        Expect(level, "Maw/Arms/1", isActive: true);
        level.Save.GetIslandEnemySet("Zone_Maw").SetEnemyKilled("reef_king");
        level.Restart();
        Expect(level, "Maw/Arms/1", isActive: false);

        static void Expect(PlayedLevel level, string name, bool isActive) =>
            Assert.Equal(isActive, level.World.Scenes.Select(scene => scene.Find(name)).First(found => found is not null)!.IsActive);
    }

    [Fact]
    public void NobodyIsSeenBehindAClosedGate()
    {
        using var wilds = new PlayedWilds(Camp.Replace("enemies:", "gate: ~/Gate, enemies:") + "/Gate: { CommonGate }");
        Assert.False(wilds.Scene.Find("Slime")!.IsActive);
        wilds.Get<IslandEnemySet>("Camp").Unlock();
        Assert.False(wilds.Scene.Find("Slime")!.IsActive);

        using var later = new PlayedWilds(Camp.Replace("enemies:", "gate: ~/Gate, enemies:") + "/Gate: { CommonGate }", wilds.Leave());
        Assert.Equal((true, false), (later.Scene.Find("Slime")!.IsActive, later.Scene.Find("Gate")!.IsActive));
    }

    [Fact]
    public void SlimesRoamAZoneOnceTheHeroCanFight()
    {
        const string hill = "/Manager: { SurfaceEnemyManager }\n/Hill: { Zone, /Slimes: { SurfaceEnemySet: { enemyTypes: Slime, enemyCount: 2 } } }";
        using var wilds = new PlayedWilds(hill);
        wilds.Run(1);
        Assert.Empty(wilds.Enemies);

        // New land has to be there before anybody can stand on it.
        wilds.World.Graphics.Wave = new GroundWave(Vector2.Zero, Front: -1, Width: 1, Step: 0);
        wilds.Save.AddLevel(UpgradeType.PlayerAttackPower);
        wilds.Run(1);
        Assert.Empty(wilds.Enemies);
        wilds.World.Graphics.Wave = null;
        wilds.Run(1);
        Assert.Equal(2, wilds.Enemies.Count);

        // The next group comes after its time, whether or not these are beaten.
        wilds.HeroKills(wilds.Enemies[0]);
        wilds.World.Clock.SkipCalendar(TimeSpan.FromSeconds(GameSettings.Instance.SurfaceEnemyRespawnTime + 1));
        wilds.World.Find<SurfaceEnemyManager>()!.UpdateElements(false);
        wilds.Run(1);
        Assert.Equal(3, wilds.Enemies.Count);
    }
}
