namespace Tidemark.Game;

/// <summary>Finds the main boost of an item.</summary>
public static class BoostExt
{
    private static readonly StatType[] Priority = [StatType.AttackPowerBonus, StatType.HealthBonus, StatType.HealthRestoreBonus, StatType.AttackCriticalChance];

    /// <summary>The boost that matters most in a fight, or else the first one.</summary>
    public static GameSettings.Boost? GetMostValuableBoost(this IReadOnlyList<GameSettings.Boost> boosts) =>
        Priority.Select(stat => boosts.FirstOrDefault(boost => boost.Stat == stat)).FirstOrDefault(boost => boost is not null) ?? boosts.FirstOrDefault();
}
