namespace Tidemark.Game;

/// <summary>Something that drops by chance.</summary>
public abstract class BaseSpawnChance
{
    [Authored] private float _chance;

    /// <summary>The weight of the drop among the others. In a <see cref="ResourceChestSpawnPreset"/> it is a chance from 0 to 1.</summary>
    public virtual float Chance => _chance;
}
