namespace Tidemark.Game;

/// <summary>How much of an island the console opens at once.</summary>
internal enum IslandUnlocking
{
    /// <summary>Land and bridges.</summary>
    Territory,

    /// <summary>Also what enemies hold; they are there to be fought.</summary>
    WithZones,

    /// <summary>All buildings too, and nobody is left to fight.</summary>
    All,
}
