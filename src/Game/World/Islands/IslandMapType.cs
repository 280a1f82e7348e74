namespace Tidemark.Game;

/// <summary>The kinds of islands. Saved by name.</summary>
public enum IslandMapType
{
    None = -1,
    Wood = 0,
    Winter = 1,
    Cactus = 2,
    Dead = 3,
    Bamboo = 4,
    Sakura = 5,
    Grain = 6,
    Fish = 7,
    Hunt = 8,
    Farm = 9,
    Count = 10,
}
