using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class StandingTests
{
    private const float Scratch = 0.1f;                     // of his health, with which he may just get away

    /// <summary>With the strength that a player has by then. Who steps out of the blows wins with ease.</summary>
    /// <param name="isAtSpring">Whether the hero shoots from where he has come in.</param>
    [Theory]
    [InlineData("DI_46_Kill_Cthulhu", null, 5, 5, 290)]
    [InlineData("DI_47_Kill_StoneGolem", null, 6, 5, 314)]
    [InlineData("DI_48_Kill_ScarecrowKing", null, 6, 6, 319)]
    [InlineData("UL_Kill_Golem", null, 8, 6, 319)]
    [InlineData("DI_49_Clear_Cave", "Cave_DI_Winter", 8, 6, 374)]
    [InlineData("DI_49_Clear_Cave", "Cave_DI_Winter", 8, 6, 415, "wooden_bow")]
    [InlineData("DI_49_Clear_Cave", "Cave_DI_Winter", 8, 6, 415, "wooden_bow", true)]
    [InlineData("DI_50_Clear_Cave", "Cave_DI_Cactus", 8, 7, 374)]
    [InlineData("DI_51_Clear_Cave", "Cave_DI_Dead", 8, 8, 380)]
    [InlineData("DI_52_Clear_Cave", "Cave_DI_Bamboo", 8, 9, 380)]
    [InlineData("DI_53_Clear_Cave", "Cave_DI_Sakura", 8, 10, 384)]
    [InlineData("DI_54_Clear_Cave", "Cave_DI_Grain", 8, 11, 384)]
    public void WhoNeverDodgesALordFallsOrNearlySo(string mission, string? cave, int power, int foes, float health, string weapon = "wooden_sword", bool isAtSpring = false)
    {
        using var level = new PlayedLevel();
        level.SkipTo(mission);
        while (level.Save.GetLevel(UpgradeType.PlayerAttackPower) < power)
            level.Save.AddLevel(UpgradeType.PlayerAttackPower);
        level.Save.EnsureItemEquipped(weapon, ItemRarity.Rare);
        level.Save.EnemyLevelIndex = foes;
        level.Restart();
        level.WakeUp();
        if (cave is not null)
        {
            level.Game.CurrentLevelName = cave;
            level.Game.RestartLevel(showTransition: false);
            level.Run(2);
        }

        Assert.True(level.World.RunUntil(() => FindLord() is not null, 5), "There is no lord.");
        var lord = FindLord()!;
        var hero = Location.Instance!.PlayerCharacter!;
        hero.Health.SetParameters(health, 0);
        hero.Agent.Warp(lord.Transform.Position + (isAtSpring ? -5 * Vector3.UnitZ : 1.5f * Vector3.UnitX));
        if (isAtSpring)
        {
            level.Run(1.5f);
            hero.Agent.Warp(level.World.Find<HealingFountain>()!.Transform.Position with { X = 0 });
        }
        Assert.True(level.World.RunUntil(() => !hero.Health.Alive || !lord.IsAlive, 60), "Nobody wins.");
        Assert.True(hero.Health.Value < Scratch * health, $"He beats the {lord.Type}, and has {hero.Health.Value} health left.");

        AIEnemy? FindLord() => level.World.FindAll<AIEnemy>().Find(static foe => foe.IsBoss);
    }
}
