namespace Tidemark.Game;

/// <summary>A resource that drops by chance.</summary>
public sealed class ResourceSpawnChance : BaseSpawnChance
{
    [field: Authored] public ResourceType Type { get; private set; }

    public override float Chance => Type switch
    {
        ResourceType.Money => base.Chance,
        ResourceType.Diamond => base.Chance * GameSurroundings.Current.Drop * GameSurroundings.Current.DiamondDropChance,
        _ => base.Chance * GameSurroundings.Current.Drop,
    };
}
