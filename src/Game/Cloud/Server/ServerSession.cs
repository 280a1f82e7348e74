namespace Tidemark.Game.Cloud;

/// <summary>The session of a user who is signed in. Its tokens are as good as a password, so its text for logs leaves them out.</summary>
public sealed record ServerSession(string AuthToken, string RefreshToken, string UserId, string UserName, DateTime CreateTime, DateTime ExpireTime, DateTime RefreshExpireTime)
{
    /// <summary>Whether the session can still be renewed, as far as the game knows.</summary>
    public bool CanBeRefreshed(DateTime now) => RefreshToken.Length > 0 && now < RefreshExpireTime;

    public override string ToString() => $"user {UserId} ({UserName}), from {CreateTime:u} to {ExpireTime:u}";
}
