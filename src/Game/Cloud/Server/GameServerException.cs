namespace Tidemark.Game.Cloud;

/// <summary>The game server was reached and refused. The message is its own.</summary>
public sealed class GameServerException(string message, Exception? innerException = null) : Exception(message, innerException);
