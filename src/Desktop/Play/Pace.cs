namespace Tidemark.Desktop.Play;

/// <summary>Turns the real time that passes into whole ticks.</summary>
internal sealed class Pace(TimeProvider clock)
{
    private const double Step = Clock.Step;
    private const double Jitter = 0.2;          // share of the time between two pictures; errors of timing are ignored while their sum is smaller

    private long _last = clock.GetTimestamp();

    // Seconds that no tick has used yet. Half a tick at the start is a reserve against small errors of timing.
    private double _owed = Step / 2;
    private double _drift;

    /// <summary>The moment to show between the last two ticks, from 0 for the earlier one to 1 for the later one.</summary>
    public float Between => (float)(_owed / Step);

    /// <summary>How many ticks are due. If more than <paramref name="most"/> are due after a hitch, the rest is dropped.</summary>
    /// <param name="refresh">Seconds from one picture of the screen to the next.</param>
    public int WholeTicks(int most, double refresh)
    {
        var now = clock.GetTimestamp();
        _owed += Smooth(clock.GetElapsedTime(_last, now).TotalSeconds, refresh);
        _last = now;
        var due = (int)(_owed / Step);
        _owed -= due * Step;
        return Math.Min(due, most);
    }

    /// <summary>Ignores the time that has just passed, for example while a level was loaded.</summary>
    public void Skip() => _last = clock.GetTimestamp();

    // The program wakes up a little early or late for each picture. With the measured times, movements would tremble.
    private double Smooth(double elapsed, double refresh)
    {
        var even = Math.Max(Math.Round(elapsed / refresh), 1) * refresh;
        _drift += elapsed - even;
        if (Math.Abs(_drift) < refresh * Jitter)
            return even;
        var real = even + _drift;
        _drift = 0;
        return Math.Max(real, 0);
    }
}
