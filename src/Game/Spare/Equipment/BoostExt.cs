namespace Tidemark.Game;

/// <summary>Finds what matters most about an item.</summary>
public static class BoostExt
{
    private static readonly StatType[] Priority = [StatType.AttackPowerBonus, StatType.HealthBonus, StatType.HealthRestoreBonus, StatType.AttackCriticalChance];

    /// <summary>The boost that matters most in a fight, else the first one; null for an empty list.</summary>
    public static GameSettings.Boost? GetMostValuableBoost(this IReadOnlyList<GameSettings.Boost> boosts) =>
        Priority.Select(stat => boosts.FirstOrDefault(boost => boost.Stat == stat)).FirstOrDefault(boost => boost is not null) ?? boosts.FirstOrDefault();
}
