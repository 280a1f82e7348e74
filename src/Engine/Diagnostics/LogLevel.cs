namespace Tidemark.Engine;

public enum LogLevel
{
    Info,
    Warning,
    Error,
}
