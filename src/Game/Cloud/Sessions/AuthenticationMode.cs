namespace Tidemark.Game.Cloud;

/// <summary>How a user came to be signed in.</summary>
public enum AuthenticationMode
{
    /// <summary>His last session went on.</summary>
    RestoreSession = 0,

    /// <summary>He asked for it.</summary>
    Login = 1,
}
