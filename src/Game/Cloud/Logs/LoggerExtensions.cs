namespace Tidemark.Game.Cloud;

public static class LoggerExtensions
{
    public static void LogError(this ILogger logger, string message) => logger.Log(LogLevel.Error, message);
    public static void LogWarning(this ILogger logger, string message) => logger.Log(LogLevel.Warning, message);
    public static void LogInfo(this ILogger logger, string message) => logger.Log(LogLevel.Information, message);
    public static void LogDebug(this ILogger logger, string message) => logger.Log(LogLevel.Debug, message);
}
