namespace Tidemark.Game;

public sealed partial class GameSettings
{
    [Authored] private EnemySettings _enemySettings = new();

    public IReadOnlyList<EnemyDescriptor> Enemies => _enemySettings.Enemies;
    public IReadOnlyList<EnemySuperAttackDescriptor> EnemySuperAttacks => _enemySettings.EnemySuperAttacks;
    public int EnemyKillXP => _enemySettings.EnemyKillXP;
    public int BossKillXP => _enemySettings.BossKillXP;

    /// <summary>Seconds until the gates of caves open again after the hero has won a cave.</summary>
    public float CaveCooldown => _enemySettings.CaveCooldown;

    public bool IsCaveSkipTimerEnable => _enemySettings.IsCaveSkipTimerEnable;

    /// <summary>Seconds for which the ship rests after a voyage home. Until the player has all portal stones, it never rests.</summary>
    public float DistantIslandCooldown => _enemySettings.DistantIslandCooldown;

    public bool IsShipSkipTimerEnable => _enemySettings.IsShipSkipTimerEnable;

    /// <summary>Seconds until a beaten enemy comes back while the hero is still in the cave; 0 or less if none does.</summary>
    public float RespawnEnemyTime => _enemySettings.RespawnEnemyTime;

    public float KrakenBossHealth => _enemySettings.KrakenBossHealth;
    public float KrakenBossTentacleHealth => _enemySettings.KrakenBossTentacleHealth;
    public float KrakenBossTentacleDamage => _enemySettings.KrakenBossTentacleDamage;
    public bool AttackedEnemyPushOff => _enemySettings.AttackedEnemyPushOff;

    /// <summary>Whether lines on the ground show where an attack will hit.</summary>
    public bool EnemyVoidZones => _enemySettings.EnemyVoidZones;

    /// <summary>How far the level of enemies may be from the hero's when he has just won a cave; below 0 without a limit.</summary>
    public int EnemyPlayerLevelDelta => _enemySettings.EnemyPlayerLevelDelta;

    /// <summary>Whether the enemies in a cave keep their wounds when the hero leaves it before he has won.</summary>
    public bool StoreEnemyStateWithoutDeath => _enemySettings.StoreEnemyStateWithoutDeath;

    public EnemyUpgradeDescriptor GetEnemyUpgradeDescriptor() => _enemySettings.EnemyUpgradeDescriptor;
    public EnemyDescriptor? GetEnemyDescriptor(AIEnemyType type) => _enemySettings.Enemies.Find(enemy => enemy.Type == type);
    public EnemySuperAttackDescriptor? GetEnemySuperAttackDescriptor(AIEnemyType type) => _enemySettings.EnemySuperAttacks.Find(attack => attack.Type == type);
    public GrenadeDescriptor? GetGrenadeDescriptor(GrenadeType type) => _enemySettings.Grenades.Find(grenade => grenade.Type == type);
    public DungeonTrapDescriptor? GetDangeonTrapDescriptor(DungeonTrapType type) => _enemySettings.Traps.Find(trap => trap.Type == type);

    private sealed class EnemySettings
    {
        [field: Authored] public List<EnemyDescriptor> Enemies { get; private set; } = [];
        [field: Authored] public List<EnemySuperAttackDescriptor> EnemySuperAttacks { get; private set; } = [];
        [field: Authored] public EnemyUpgradeDescriptor EnemyUpgradeDescriptor { get; private set; } = new();
        [field: Authored] public int EnemyKillXP { get; private set; } = 10;
        [field: Authored] public int BossKillXP { get; private set; } = 40;
        [field: Authored] public float CaveCooldown { get; private set; } = 60;
        [field: Authored] public bool IsCaveSkipTimerEnable { get; private set; } = true;
        [field: Authored] public float DistantIslandCooldown { get; private set; } = 60;
        [field: Authored] public bool IsShipSkipTimerEnable { get; private set; } = true;
        [field: Authored] public float RespawnEnemyTime { get; private set; } = -1;
        [field: Authored] public float KrakenBossHealth { get; private set; } = 10000;
        [field: Authored] public float KrakenBossTentacleHealth { get; private set; } = 1000;
        [field: Authored] public float KrakenBossTentacleDamage { get; private set; } = 10;
        [field: Authored] public List<GrenadeDescriptor> Grenades { get; private set; } = [];
        [field: Authored] public bool AttackedEnemyPushOff { get; private set; }
        [field: Authored] public bool EnemyVoidZones { get; private set; } = true;
        [field: Authored] public int EnemyPlayerLevelDelta { get; private set; } = 3;
        [field: Authored] public bool StoreEnemyStateWithoutDeath { get; private set; } = true;
        [field: Authored] public List<DungeonTrapDescriptor> Traps { get; private set; } = [];
    }
}
