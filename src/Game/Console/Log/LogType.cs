namespace Tidemark.Game;

/// <summary>The kind of a message. The filter of the log page has a bit for each.</summary>
public enum LogType
{
    Error = 0,
    Assert = 1,
    Warning = 2,
    Log = 3,
    Exception = 4,
}
