namespace Tidemark.Engine;

/// <summary>The two weights of the game's lettering. Each finds the letters of other scripts in fonts that go with it.</summary>
public enum Font
{
    /// <summary>For texts.</summary>
    Bold,

    /// <summary>For titles and numbers.</summary>
    Heavy,
}
