namespace Tidemark.Game;

/// <summary>How much of an island the console opens at once.</summary>
internal enum IslandUnlocking
{
    /// <summary>The land and the bridges.</summary>
    Territory,

    /// <summary>Also zones that enemies hold. The enemies stay, to be fought.</summary>
    WithZones,

    /// <summary>Also all buildings. The enemies in the zones count as beaten.</summary>
    All,
}
