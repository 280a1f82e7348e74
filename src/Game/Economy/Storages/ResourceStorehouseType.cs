namespace Tidemark.Game;

/// <summary>Which of the two great stores of the player it is.</summary>
public enum ResourceStorehouseType
{
    Player = 0,
    Underground = 1,
}
