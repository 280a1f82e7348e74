namespace Tidemark.Game;

/// <summary>Writes durations as on a clock. The first number may have more than two digits.</summary>
public static class TimeSpanExtensions
{
    public static string ToHHMMSS(this TimeSpan span) => span <= TimeSpan.Zero ? "00:00:00" : $"{(int)span.TotalHours:D2}:{span.Minutes:D2}:{span.Seconds:D2}";
    public static string ToHHMM(this TimeSpan span) => span <= TimeSpan.Zero ? "00:00" : $"{(int)span.TotalHours:D2}:{span.Minutes:D2}";
    public static string ToMMSS(this TimeSpan span) => span <= TimeSpan.Zero ? "00:00" : $"{(int)span.TotalMinutes:D2}:{span.Seconds:D2}";
}
