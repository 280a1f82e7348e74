namespace Tidemark.Game.Cloud;

/// <summary>Passes each message on to all of them. One that fails does not keep it from the others.</summary>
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
                // There is nobody left to tell.
            }
        }
    }
}
