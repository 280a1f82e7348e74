namespace Tidemark.Game;

/// <summary>Measures waits by the calendar, so that they go on while the game is closed.</summary>
internal static class Cooldown
{
    /// <summary>
    /// Seconds that are left of a cooldown. If its start lies in the future, the clock was set back. Then the cooldown is over, or it could
    /// last for years.
    /// </summary>
    /// <param name="period">The length of the cooldown in seconds.</param>
    public static float GetTimeLeft(DateTime since, double period)
    {
        var passed = (World.Current.Clock.UtcNow - since).TotalSeconds;
        return passed < 0 ? 0 : (float)Math.Max(0, period - passed);
    }

    /// <summary>Whether a cooldown is over, see <see cref="GetTimeLeft"/>.</summary>
    public static bool IsOver(DateTime since, double period) => GetTimeLeft(since, period) <= 0;
}
