namespace Tidemark.Game;

/// <summary>The traps of the dungeons.</summary>
public enum DungeonTrapType
{
    Saw = 0,
    Spikes = 1,
    Fire = 2,
    Lazer = 3,
    Wall = 4,
    Crusher = 5,
}
