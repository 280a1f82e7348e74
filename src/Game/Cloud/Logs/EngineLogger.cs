namespace Tidemark.Game.Cloud;

/// <summary>Writes to the log of the game.</summary>
/// <param name="logLevel">The least important level that is written.</param>
public sealed class EngineLogger(LogLevel logLevel) : ILogger
{
    public void Log(LogLevel level, string message)
    {
        if (level > logLevel)
            return;
        if (level == LogLevel.Error)
            Engine.Log.Error(message);
        else if (level == LogLevel.Warning)
            Engine.Log.Warning(message);
        else
            Engine.Log.Info(message);
    }
}
