namespace Tidemark.Game;

/// <summary>How much of an island the console opens at once.</summary>
internal enum IslandUnlocking
{
    /// <summary>The land and the bridges.</summary>
    Territory,

    /// <summary>Also zones that enemies hold. The enemies stay, to be fought.</summary>
    WithZones,

    /// <summary>Also all buildings. No enemies are left.</summary>
    All,
}
