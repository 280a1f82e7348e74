namespace Tidemark.Game;

public static partial class Helpers
{
    /// <summary>Shows hours, minutes and seconds, the hours only if there are any.</summary>
    public static void SetTimerText(Text label, TimeSpan span) => label.Value = span.TotalHours >= 1 ? span.ToHHMMSS() : span.ToMMSS();

    /// <summary>As <see cref="SetTimerText"/>, but days and hours from a day on.</summary>
    public static void SetLongTimerText(Text label, TimeSpan span)
    {
        if (span.TotalDays >= 1)
            label.Value = $"{span.Days:00}D {span.Hours:00}H";
        else
            SetTimerText(label, span);
    }
}
