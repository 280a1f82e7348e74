namespace Tidemark.Engine;

/// <summary>The log of the game. Any thread may write.</summary>
public static class Log
{
    /// <summary>Raised on the thread that writes. If a listener changes the world, it must do so through <see cref="World.Tasks"/>.</summary>
    public static event Action<LogLevel, string, Exception?>? Written;

    public static void Info(string message) => Written?.Invoke(LogLevel.Info, message, null);
    public static void Warning(string message) => Written?.Invoke(LogLevel.Warning, message, null);
    public static void Error(string message, Exception? exception = null) => Written?.Invoke(LogLevel.Error, message, exception);
}
