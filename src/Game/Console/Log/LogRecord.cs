namespace Tidemark.Game;

/// <param name="Time">The player's own time of day.</param>
/// <param name="StackTrace">Where it came from; empty when nobody knows.</param>
public readonly record struct LogRecord(LogType LogType, DateTime Time, string Message, string StackTrace);
