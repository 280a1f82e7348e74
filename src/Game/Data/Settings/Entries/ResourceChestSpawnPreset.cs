namespace Tidemark.Game;

/// <summary>What may lie in a resource chest, whatever else lies in it. The type None stands for an item.</summary>
public sealed class ResourceChestSpawnPreset : BaseSpawnChance
{
    [Authored] private int _minValue;
    [Authored] private int _maxValue;

    [field: Authored] public ResourceType Type { get; private set; }

    /// <summary>A random amount. The lowest and the highest are both possible.</summary>
    public int GetAmount() => World.Current.Random.Range(_minValue, _maxValue + 1);
}
