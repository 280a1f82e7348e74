namespace Tidemark.Game.Cloud;

/// <summary>The game server was reached and refused. The message is its own.</summary>
/// <param name="message">What it says.</param>
/// <param name="isUnknown">Whether there is no such thing as was asked for.</param>
/// <param name="innerException">What the client made of it.</param>
public sealed class GameServerException(string message, bool isUnknown = false, Exception? innerException = null) : Exception(message, innerException)
{
    public bool IsUnknown => isUnknown;
}
