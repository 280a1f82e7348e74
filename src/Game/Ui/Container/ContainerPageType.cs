namespace Tidemark.Game;

/// <summary>What a page of the container screen shows: the backpack, or the player's chest.</summary>
public enum ContainerPageType
{
    None = -1,
    Inventory = 0,
    Container = 1,
}
