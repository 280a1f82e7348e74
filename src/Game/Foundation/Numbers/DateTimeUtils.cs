namespace Tidemark.Game;

public static class DateTimeUtils
{
    /// <summary>Whole seconds since 1970. The date is taken as UTC, whatever its kind is.</summary>
    public static int ToUnixTimestamp(this DateTime date) => (int)((date.Ticks - DateTime.UnixEpoch.Ticks) / TimeSpan.TicksPerSecond);

    public static DateTime FromUnixTimestamp(int timestamp) => DateTime.UnixEpoch.AddSeconds(timestamp);

    /// <summary>Rounds a time down to a multiple of a step, such as <see cref="TimeSpan.TicksPerMinute"/>.</summary>
    public static DateTime Trim(this DateTime date, long roundTicks) => new(date.Ticks - date.Ticks % roundTicks, date.Kind);
}
