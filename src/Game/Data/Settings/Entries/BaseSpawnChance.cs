namespace Tidemark.Game;

/// <summary>Something that drops by chance, the heavier the likelier.</summary>
public abstract class BaseSpawnChance
{
    [Authored] private float _chance;

    /// <summary>The weight as it is now, with the hero's boosts.</summary>
    public virtual float Chance => _chance;
}
