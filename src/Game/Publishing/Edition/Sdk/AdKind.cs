namespace Tidemark.Game.Edition;

/// <summary>How an advert meets the player.</summary>
public enum AdKind
{
    /// <summary>A strip on the edge of the screen.</summary>
    Banner,

    /// <summary>An advert that interrupts the game.</summary>
    Plaque,

    /// <summary>A video that the player has asked for, as it brings him a reward.</summary>
    Video,
}
