namespace Tidemark.Game;

/// <summary>How the sprite lies on the rays.</summary>
public enum RaysImageMode
{
    /// <summary>The sprite lies over the whole star.</summary>
    Default = 0,

    /// <summary>The rim of the sprite lies at the tips of the rays, and also between the rays.</summary>
    Muddy = 1,
}
