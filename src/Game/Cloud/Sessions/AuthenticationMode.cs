namespace Tidemark.Game.Cloud;

/// <summary>How a user came to be signed in.</summary>
public enum AuthenticationMode
{
    /// <summary>The player was signed in already, for example since the last run.</summary>
    RestoreSession = 0,

    /// <summary>The player has just signed in.</summary>
    Login = 1,
}
