namespace Tidemark.Game;

/// <summary>The pieces from which a cave is put together.</summary>
public enum CaveChunkType
{
    Lobby = 0,
    CorridorSmall = 1,
    CorridorBig = 2,
    HallSmall = 3,
    HallBig = 4,
    BossArena = 5,
}
