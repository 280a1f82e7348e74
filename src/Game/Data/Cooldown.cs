namespace Tidemark.Game;

/// <summary>Waits by the calendar, which goes on while the game is closed.</summary>
internal static class Cooldown
{
    /// <summary>Seconds left. A beginning that lies ahead comes from a clock that was set back since, and nobody waits for that.</summary>
    /// <param name="period">Seconds.</param>
    public static float GetTimeLeft(DateTime since, double period)
    {
        var passed = (World.Current.Clock.UtcNow - since).TotalSeconds;
        return passed < 0 ? 0 : (float)Math.Max(0, period - passed);
    }

    /// <inheritdoc cref="GetTimeLeft"/>
    public static bool IsOver(DateTime since, double period) => GetTimeLeft(since, period) <= 0;
}
