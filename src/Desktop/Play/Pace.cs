namespace Tidemark.Desktop.Play;

/// <summary>Turns the real time that passes into whole ticks.</summary>
internal sealed class Pace(TimeProvider clock)
{
    private const double Step = Clock.Step;
    private const double Jitter = 0.2;          // errors of timing are ignored until they add up to this share of the time between two pictures of the screen

    private long _last = clock.GetTimestamp();

    // Time that no tick has used yet. It begins with half a tick: on a screen with 60 pictures a second, a tiny error of timing can then
    // never leave a picture without its tick.
    private double _owed = Step / 2;
    private double _drift;

    /// <summary>The moment to show between the last two ticks, from 0 for the earlier one to 1 for the later one.</summary>
    public float Between => (float)(_owed / Step);

    /// <summary>How many ticks are due, but never more than the given number: after a hitch, the rest of the time is dropped.</summary>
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

    /// <summary>Leaves out the time since the last picture, because loading or a hidden window took it.</summary>
    public void Skip() => _last = clock.GetTimestamp();

    // The screen shows pictures at even distances, but the program wakes up a little early or late. The measured times would make movements tremble.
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
