namespace Tidemark.Game;

/// <param name="Time">The local time.</param>
/// <param name="StackTrace">The logged exception with its stack trace; empty without one.</param>
public readonly record struct LogRecord(LogType LogType, DateTime Time, string Message, string StackTrace);
