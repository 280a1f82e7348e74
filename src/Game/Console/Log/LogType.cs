namespace Tidemark.Game;

/// <summary>The kind of a message in the log.</summary>
public enum LogType
{
    Error = 0,
    Assert = 1,
    Warning = 2,
    Log = 3,
    Exception = 4,
}
