namespace Tidemark.Game;

/// <summary>A kind of enemy.</summary>
public sealed class EnemyDescriptor
{
    [Authored] private float _damage;
    [Authored] private float _health;
    [Authored] private float _healthRestore;
    [Authored] private float _difficultyMultiplier = 1;

    [field: Authored] public AIEnemyType Type { get; private set; }

    // Seconds.
    [field: Authored] public float AttackPeriod { get; private set; }
    [field: Authored] public float StartAttackTime { get; private set; }

    [field: Authored] public float Speed { get; private set; }

    // Metres.
    [field: Authored] public float AttackRadius { get; private set; }
    [field: Authored] public float TriggerRadius { get; private set; }

    private static EnemyUpgradeDescriptor Growth => GameSettings.Instance.GetEnemyUpgradeDescriptor();

    public float GetDamage() => _damage + Growth.GetDamageIncrement(_difficultyMultiplier);
    public float GetHealth() => _health + Growth.GetHealthIncrement(_difficultyMultiplier);

    /// <summary>The health that a wounded enemy regains in a second.</summary>
    public float GetHealthRestore() => _healthRestore + Growth.GetHealthRestoreIncrement(_difficultyMultiplier);
}
