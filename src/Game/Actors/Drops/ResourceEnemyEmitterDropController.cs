namespace Tidemark.Game;

/// <summary>Contents of their own for the crates and vases of a cave. Nothing asks for them now: <see cref="ResourceEnemyDropController"/> fills these, too.</summary>
public sealed class ResourceEnemyEmitterDropController : ResourceDropController<ResourceEnemyEmitterDropController>
{
    protected override IReadOnlyList<ResourceSpawnChance> Chances => GameSettings.Instance.EnemyResourceEmitterSpawnChances;
    protected override IReadOnlyList<ResourceSpawnAmount> ResourceSpawnAmounts => GameSettings.Instance.EnemyDropSpawnAmounts;
}
