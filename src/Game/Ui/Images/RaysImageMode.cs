namespace Tidemark.Game;

/// <summary>How the sprite lies on the rays.</summary>
public enum RaysImageMode
{
    /// <summary>The sprite lies over the whole star, with its middle in the middle.</summary>
    Default = 0,

    /// <summary>The rays show only the rim of the sprite, so that only the middle of the star has another colour.</summary>
    Muddy = 1,
}
