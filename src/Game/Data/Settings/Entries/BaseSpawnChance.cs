namespace Tidemark.Game;

/// <summary>Something that drops by chance. A higher weight makes it more likely.</summary>
public abstract class BaseSpawnChance
{
    [Authored] private float _chance;

    /// <summary>The weight, including the hero's boosts.</summary>
    public virtual float Chance => _chance;
}
