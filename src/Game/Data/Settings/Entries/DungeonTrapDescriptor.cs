namespace Tidemark.Game;

/// <summary>A kind of trap.</summary>
public sealed class DungeonTrapDescriptor
{
    [Authored] private float _damage;
    [Authored] private float _difficultyMultiplier = 1;

    [field: Authored] public DungeonTrapType Type { get; private set; }

    public float GetDamage() => _damage + GameSettings.Instance.GetEnemyUpgradeDescriptor().GetDamageIncrement(_difficultyMultiplier);
}
