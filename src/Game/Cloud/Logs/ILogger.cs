namespace Tidemark.Game.Cloud;

/// <summary>Takes what the client of the game server has to say.</summary>
public interface ILogger
{
    void Log(LogLevel level, string message);
}
