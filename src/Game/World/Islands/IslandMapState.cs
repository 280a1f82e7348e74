namespace Tidemark.Game;

/// <summary>How far an island is open on the map.</summary>
public enum IslandMapState
{
    None = -1,
    Completed = 0,
    Unlocked = 1,
    Locked = 2,
}
