namespace Tidemark.Game;

/// <summary>Not used now: <see cref="ResourceEnemyDropController"/> also fills the crates and vases of a cave.</summary>
public sealed class ResourceEnemyEmitterDropController : ResourceDropController<ResourceEnemyEmitterDropController>
{
    protected override IReadOnlyList<ResourceSpawnChance> Chances => GameSettings.Instance.EnemyResourceEmitterSpawnChances;
    protected override IReadOnlyList<ResourceSpawnAmount> ResourceSpawnAmounts => GameSettings.Instance.EnemyDropSpawnAmounts;
}
