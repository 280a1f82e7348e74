namespace Tidemark.Game.Cloud;

/// <summary>The game server has answered with a refusal.</summary>
/// <param name="message">The server's own words.</param>
/// <param name="isUnknown">Whether the requested thing does not exist.</param>
public sealed class GameServerException(string message, bool isUnknown = false, Exception? innerException = null) : Exception(message, innerException)
{
    public bool IsUnknown => isUnknown;
}
