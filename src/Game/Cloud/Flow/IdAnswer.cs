namespace Tidemark.Game;

/// <summary>What came of an id that the player has entered.</summary>
public enum IdAnswer
{
    /// <summary>It could not be tried.</summary>
    Failed = 0,

    /// <summary>Nobody has it.</summary>
    Unknown = 1,

    SignedIn = 2,
}
