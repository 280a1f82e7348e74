namespace Tidemark.Game;

public static partial class Helpers
{
    /// <summary>Shows hours, minutes and seconds. The hours are left out if there are none.</summary>
    public static void SetTimerText(Text label, TimeSpan span) => label.Value = span.TotalHours >= 1 ? span.ToHHMMSS() : span.ToMMSS();

    /// <summary>As <see cref="SetTimerText"/>, but from a day on it shows days and hours.</summary>
    public static void SetLongTimerText(Text label, TimeSpan span)
    {
        if (span.TotalDays >= 1)
            label.Value = $"{span.Days:00}D {span.Hours:00}H";
        else
            SetTimerText(label, span);
    }
}
