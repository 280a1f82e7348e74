using System.Numerics;

namespace Tidemark.Game;

/// <summary>Decides what a fallen foe or a broken crate leaves behind.</summary>
public sealed class ResourceEnemyDropController : ResourceDropController<ResourceEnemyDropController>
{
    protected override IReadOnlyList<ResourceSpawnChance> Chances => GameSettings.Instance.EnemyResourceSpawnChances;
    protected override IReadOnlyList<ResourceSpawnAmount> ResourceSpawnAmounts => GameSettings.Instance.EnemyDropSpawnAmounts;

    public override List<IBaseResource> DropContents(Vector3 position, string placement)
    {
        if (GameSettings.Instance.HeahthResourceSpawnChance >= World.Random.Value())
            HealthResource.Create(position);
        return base.DropContents(position, placement);
    }
}
