namespace Tidemark.Game.Tests;

public sealed class StepToFoeTests
{
    private const string Mark = "/Mark: { prefab: DangerMark, position: 0 0.05 1.2 }";
    private const string Spring = "/Spring: { prefab: HealingFountain, position: -3 0 0 }";

    [Theory]
    [InlineData(2.4f, "", true)]
    [InlineData(4, "", false)]                              // a shot from afar
    [InlineData(2.4f, Mark, false)]
    [InlineData(2.4f, Spring, false)]                       // he has come to get well
    public void WhoIsStruckFromJustBeyondHisBladeStepsUpAndStrikesBack(float distance, string scene, bool fights)
    {
        using var arena = new Arena(scene, prepare: save => save.UnlockUpgrade(UpgradeType.PlayerAttackPower));
        arena.Arm("wooden_sword");
        var foe = arena.AddFoe(0, distance);
        arena.Run(1);
        Assert.Equal((100, 0), (foe.Value, arena.Hero.Transform.Position.Z));
        arena.Hero.Health.TakeDamage(foe, 5, false, false);
        arena.Run(1.5f);
        Assert.Equal(fights, foe.Value < 100);
        Assert.Equal(fights, arena.Hero.Transform.Position.Z > 0);
    }

    [Fact]
    public void WhoWalksAwayFromABlowIsNotTurnedBack()
    {
        using var arena = new Arena(prepare: save => save.UnlockUpgrade(UpgradeType.PlayerAttackPower));
        arena.Arm("wooden_sword");
        var foe = arena.AddFoe(0, 2.4f);
        arena.Run(1);
        arena.Hero.Health.TakeDamage(foe, 5, false, false);
        arena.Walk(Key.Down, 0.1f);
        var place = arena.Hero.Transform.Position;
        arena.Run(2);
        Assert.Equal(place.Z, arena.Hero.Transform.Position.Z, 0.1f);
    }

    [Fact]
    public void WhoStopsJustBeforeALargeBossSoonFightsHim()
    {
        using var arena = new Arena(
            "/Creatures: { prefab: CreaturePools }\n/Plant: { prefab: MonsterPlantEnemy, EntityId: plant, position: 0 0 4.1 }",
            prepare: save => save.UnlockUpgrade(UpgradeType.PlayerAttackPower));
        arena.Arm("wooden_sword");
        var plant = arena.Get<CharacterHealth>("Plant");
        Assert.True(arena.World.RunUntil(() => plant.Value < plant.InitialValue, 8), "He only takes his blows.");
    }
}
