namespace Tidemark.Game;

/// <summary>The player's two storehouses.</summary>
public enum ResourceStorehouseType
{
    Player = 0,
    Underground = 1,
}
