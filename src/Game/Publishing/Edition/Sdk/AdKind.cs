namespace Tidemark.Game.Edition;

/// <summary>How an advert meets the player.</summary>
public enum AdKind
{
    /// <summary>A strip on the edge of the screen.</summary>
    Banner,

    /// <summary>One that interrupts the game.</summary>
    Plaque,

    /// <summary>One that he has asked for, as it earns him something.</summary>
    Video,
}
