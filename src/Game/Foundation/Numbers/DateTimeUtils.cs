namespace Tidemark.Game;

public static class DateTimeUtils
{
    /// <summary>Whole seconds since 1970. The date counts as UTC, whatever it says of itself.</summary>
    public static int ToUnixTimestamp(this DateTime date) => (int)((date.Ticks - DateTime.UnixEpoch.Ticks) / TimeSpan.TicksPerSecond);

    public static DateTime FromUnixTimestamp(int timestamp) => DateTime.UnixEpoch.AddSeconds(timestamp);

    /// <summary>Back to the last multiple of the step, such as <see cref="TimeSpan.TicksPerMinute"/>.</summary>
    public static DateTime Trim(this DateTime date, long roundTicks) => new(date.Ticks - date.Ticks % roundTicks, date.Kind);
}
