namespace Tidemark.Game;

/// <summary>How rare an item is. Saved by name.</summary>
public enum ItemRarity
{
    Common = 0,
    Rare = 1,
    Epic = 2,
    Legendary = 3,
}
