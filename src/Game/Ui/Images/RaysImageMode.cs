namespace Tidemark.Game;

/// <summary>How the sprite lies on the rays.</summary>
public enum RaysImageMode
{
    /// <summary>As it is, with its middle in the middle.</summary>
    Default = 0,

    /// <summary>All of its rim, so that only the middle is of another colour.</summary>
    Muddy = 1,
}
