namespace Tidemark.Game;

/// <summary>What may lie in a resource chest. With the type None, it is a piece of equipment.</summary>
public sealed class ResourceChestSpawnPreset : BaseSpawnChance
{
    [Authored] private int _minValue;
    [Authored] private int _maxValue;

    [field: Authored] public ResourceType Type { get; private set; }

    public int GetAmount() => World.Current.Random.Range(_minValue, _maxValue + 1);
}
