namespace Tidemark.Game;

/// <summary>Not used now: <see cref="ResourceEnemyDropController"/> also fills crates and vases.</summary>
public sealed class ResourceEnemyEmitterDropController : ResourceDropController<ResourceEnemyEmitterDropController>
{
    protected override IReadOnlyList<ResourceSpawnChance> Chances => GameSettings.Instance.EnemyResourceEmitterSpawnChances;
    protected override IReadOnlyList<ResourceSpawnAmount> ResourceSpawnAmounts => GameSettings.Instance.EnemyDropSpawnAmounts;
}
