namespace Tidemark.Game;

/// <summary>The special attack of a kind of enemy.</summary>
public sealed class EnemySuperAttackDescriptor
{
    [Authored] private float _damage;
    [Authored] private float _difficultyMultiplier = 1;

    [field: Authored] public AIEnemyType Type { get; private set; }

    /// <summary>Seconds between two special attacks.</summary>
    [field: Authored] public float AttackPeriod { get; private set; }

    [field: Authored] public float AttackTime { get; private set; }

    public float GetDamage() => _damage + GameSettings.Instance.GetEnemyUpgradeDescriptor().GetDamageIncrement(_difficultyMultiplier);
}
