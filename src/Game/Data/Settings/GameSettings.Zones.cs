namespace Tidemark.Game;

public sealed partial class GameSettings
{
    [Authored] private ZoneSetting _zoneSetting = new();

    // Seconds until new holes, shells, big trees, enemies and animals come.
    public float HoleRespawnTime => _zoneSetting.HoleRespawnTime;
    public float ResourceSpawnPointRespawnTime => _zoneSetting.ResourceSpawnPointRespawnTime;
    public float BigTreeRespawnTime => _zoneSetting.BigTreeRespawnTime;
    public float SurfaceEnemyRespawnTime => _zoneSetting.SurfaceEnemyRespawnTime;
    public float AnimalRespawnTime => _zoneSetting.AnimalRespawnTime;

    /// <summary>The item in the very first hole.</summary>
    public string FirstInventoryItemToSpawn => _zoneSetting.FirstInventoryItemToSpawn;

    public IReadOnlyList<ResourceSpawnChance> HoleSpawnChances => _zoneSetting.HoleSpawnChances;
    public float FossilHoleSpawnChance => _zoneSetting.FossilHoleSpawnChance;
    public IReadOnlyList<ResourceType> FirstFossils => _zoneSetting.FirstFossils;
    public IReadOnlyList<ResourceSpawnChance> EnemyResourceSpawnChances => _zoneSetting.EnemyResourceSpawnChances;
    public IReadOnlyList<ResourceSpawnChance> EnemyResourceEmitterSpawnChances => _zoneSetting.EnemyResourceEmitterSpawnChances;
    public IReadOnlyList<ResourceSpawnChance> ShellSpawnChances => _zoneSetting.ShellSpawnChances;
    public IReadOnlyList<InventoryResourceSpawnChance> InventoryResourceSpawnChances => _zoneSetting.InventoryResourceSpawnChances;
    public IReadOnlyList<ResourceSpawnAmount> HoleSpawnAmounts => _zoneSetting.HoleSpawnAmounts;

    /// <summary>Whether a hole gives all of <see cref="HoleSpawnAmounts"/> instead of one of them.</summary>
    public bool AllSpawnAmounts => _zoneSetting.AllHoleSpawnAmounts;

    public IReadOnlyList<ResourceSpawnAmount> EnemyDropSpawnAmounts => _zoneSetting.EnemyDropSpawnAmounts;
    public IReadOnlyList<ResourceSpawnAmount> BossDropSpawnAmounts => _zoneSetting.BossDropSpawnAmounts;
    public IReadOnlyList<ResourceSpawnAmount> BossChestDropSpawnAmounts => _zoneSetting.BossChestDropSpawnAmounts;
    public IReadOnlyList<ResourceChestSpawnPreset> ResourceChestSpawnPresets => _zoneSetting.ResourceChestSpawnPresets;

    /// <summary>Whether the chests of caves, except the boss's, are full again at every visit.</summary>
    public bool ResourceChestsAlwaysActive => _zoneSetting.ResourceChestsAlwaysActive;

    public bool EnemyResourceEmittersAlwaysActive => _zoneSetting.EnemyResourceEmittersAlwaysActive;

    private sealed class ZoneSetting
    {
        [field: Authored] public float HoleRespawnTime { get; private set; }
        [field: Authored] public float ResourceSpawnPointRespawnTime { get; private set; }
        [field: Authored] public float BigTreeRespawnTime { get; private set; }
        [field: Authored] public float SurfaceEnemyRespawnTime { get; private set; }
        [field: Authored] public float AnimalRespawnTime { get; private set; }
        [field: Authored(Names = typeof(ItemNames))] public string FirstInventoryItemToSpawn { get; private set; } = "";
        [field: Authored] public List<ResourceSpawnChance> HoleSpawnChances { get; private set; } = [];
        [field: Authored] public float FossilHoleSpawnChance { get; private set; } = 0.5f;
        [field: Authored] public List<ResourceType> FirstFossils { get; private set; } = [];
        [field: Authored] public List<ResourceSpawnChance> EnemyResourceSpawnChances { get; private set; } = [];
        [field: Authored] public List<ResourceSpawnChance> EnemyResourceEmitterSpawnChances { get; private set; } = [];
        [field: Authored] public List<ResourceSpawnChance> ShellSpawnChances { get; private set; } = [];
        [field: Authored] public List<InventoryResourceSpawnChance> InventoryResourceSpawnChances { get; private set; } = [];
        [field: Authored] public List<ResourceSpawnAmount> HoleSpawnAmounts { get; private set; } = [];
        [field: Authored] public bool AllHoleSpawnAmounts { get; private set; }
        [field: Authored] public List<ResourceSpawnAmount> EnemyDropSpawnAmounts { get; private set; } = [];
        [field: Authored] public List<ResourceSpawnAmount> BossDropSpawnAmounts { get; private set; } = [];
        [field: Authored] public List<ResourceSpawnAmount> BossChestDropSpawnAmounts { get; private set; } = [];
        [field: Authored] public List<ResourceChestSpawnPreset> ResourceChestSpawnPresets { get; private set; } = [];
        [field: Authored] public bool ResourceChestsAlwaysActive { get; private set; }
        [field: Authored] public bool EnemyResourceEmittersAlwaysActive { get; private set; }
    }
}
