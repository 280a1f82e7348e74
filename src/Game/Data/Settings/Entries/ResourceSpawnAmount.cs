namespace Tidemark.Game;

/// <summary>How much of a resource drops at once.</summary>
public sealed class ResourceSpawnAmount
{
    [Authored] private int _minValue;
    [Authored] private int _maxValue;

    [field: Authored] public ResourceType ResourceType { get; private set; }

    public int GetAmount() => World.Current.Random.Range(_minValue, _maxValue + 1);
}
