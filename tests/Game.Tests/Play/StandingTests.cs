using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class StandingTests
{
    /// <summary>With the strength that a player has by then. Who steps out of the blows wins with ease.</summary>
    [Theory]
    [InlineData("DI_46_Kill_Cthulhu", null, 5, 290)]
    [InlineData("DI_51_Clear_Cave", "Cave_DI_Dead", 8, 380)]
    public void WhoNeverDodgesALordFalls(string mission, string? cave, int power, float health)
    {
        using var level = new PlayedLevel();
        level.SkipTo(mission);
        while (level.Save.GetLevel(UpgradeType.PlayerAttackPower) < power)
            level.Save.AddLevel(UpgradeType.PlayerAttackPower);
        level.Save.EnsureItemEquipped("wooden_sword", ItemRarity.Rare);
        level.Save.EnemyLevelIndex = power;
        level.Restart();
        level.WakeUp();
        if (cave is not null)
        {
            level.Game.CurrentLevelName = cave;
            level.Game.RestartLevel(showTransition: false);
            level.Run(2);
        }

        var lord = level.World.FindAll<AIEnemy>().Find(static foe => foe.IsBoss)!;
        var hero = Location.Instance!.PlayerCharacter!;
        hero.Health.SetParameters(health, 0);
        hero.Agent.Warp(lord.Transform.Position + 1.5f * Vector3.UnitX);
        Assert.True(level.World.RunUntil(() => !hero.Health.Alive || !lord.IsAlive, 60), "Nobody wins.");
        Assert.True(lord.IsAlive, $"He beats the {lord.Type}, and has {hero.Health.Value} health left.");
    }
}
