namespace Tidemark.Game;

/// <summary>What became of an id that the player has entered.</summary>
public enum IdAnswer
{
    /// <summary>The id could not be tried, or the sign-in has failed.</summary>
    Failed = 0,

    /// <summary>No player has this id.</summary>
    Unknown = 1,

    SignedIn = 2,
}
