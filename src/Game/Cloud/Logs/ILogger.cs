namespace Tidemark.Game.Cloud;

/// <summary>Takes the messages of the game server's client.</summary>
public interface ILogger
{
    void Log(LogLevel level, string message);
}
