namespace Tidemark.Game.Cloud;

/// <summary>A user who is signed in. Whoever has its tokens is that user, so it never tells them to a log.</summary>
public sealed record ServerSession(string AuthToken, string RefreshToken, string UserId, string UserName, DateTime CreateTime, DateTime ExpireTime, DateTime RefreshExpireTime)
{
    /// <summary>Whether a new one can be had for it.</summary>
    public bool CanBeRefreshed(DateTime now) => RefreshToken.Length > 0 && now < RefreshExpireTime;

    public override string ToString() => $"user {UserId} ({UserName}), from {CreateTime:u} to {ExpireTime:u}";
}
