namespace Tidemark.Game.Cloud;

/// <summary>How a user came to be signed in.</summary>
public enum AuthenticationMode
{
    /// <summary>The game went on with the last session.</summary>
    RestoreSession = 0,

    /// <summary>The player has just signed in.</summary>
    Login = 1,
}
