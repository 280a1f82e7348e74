namespace Tidemark.Game;

/// <summary>The tabs of the furniture editor.</summary>
public enum HomeScreenType
{
    None = -1,
    Interior = 0,
    Floor = 1,
    Wall = 2,
    Decor = 3,
    Count = 4,
}
