namespace Tidemark.Game;

/// <summary>How the sprite lies on the rays.</summary>
public enum RaysImageMode
{
    /// <summary>The sprite lies over the whole star.</summary>
    Default = 0,

    /// <summary>The rim of the sprite follows the outline of the star, also between the rays.</summary>
    Muddy = 1,
}
