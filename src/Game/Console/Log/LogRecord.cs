namespace Tidemark.Game;

/// <param name="Time">The local time.</param>
/// <param name="StackTrace">The place in the code that logged the message; empty if unknown.</param>
public readonly record struct LogRecord(LogType LogType, DateTime Time, string Message, string StackTrace);
