namespace Tidemark.Game;

/// <summary>Measures waits by the calendar, so that they go on while the game is closed.</summary>
internal static class Cooldown
{
    /// <summary>Seconds that are left. If the clock was set back to before the start, the wait is over, as it could otherwise last for years.</summary>
    /// <param name="period">The length of the cooldown in seconds.</param>
    public static float GetTimeLeft(DateTime since, double period)
    {
        var passed = (World.Current.Clock.UtcNow - since).TotalSeconds;
        return passed < 0 ? 0 : (float)Math.Max(0, period - passed);
    }

    public static bool IsOver(DateTime since, double period) => GetTimeLeft(since, period) <= 0;
}
