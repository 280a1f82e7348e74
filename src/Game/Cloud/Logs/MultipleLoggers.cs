namespace Tidemark.Game.Cloud;

/// <summary>Passes each message on to several loggers. If one fails, the others still get it.</summary>
public sealed class MultipleLoggers(IEnumerable<ILogger> loggers) : ILogger
{
    private readonly ILogger[] _loggers = [.. loggers];

    public void Log(LogLevel level, string message)
    {
        foreach (var logger in _loggers)
        {
            try
            {
                logger.Log(level, message);
            }
            catch (Exception)
            {
                // A log that cannot be written must not stop the upload that it reports.
            }
        }
    }
}
