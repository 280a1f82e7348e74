namespace Tidemark.Engine;

/// <summary>The two weights of the game's lettering.</summary>
public enum Font
{
    /// <summary>For texts.</summary>
    Bold,

    /// <summary>For titles, buttons and numbers.</summary>
    Heavy,
}
