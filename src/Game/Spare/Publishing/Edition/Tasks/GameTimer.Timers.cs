namespace Tidemark.Game.Edition;

// Runs actions after some seconds or ticks.
public sealed partial class GameTimer
{
    public IReadOnlyList<SecondsTimer> secondsTimers => _secondsTimers;
    public IReadOnlyList<FrameTimer> frameTimers => _frameTimers;
    public IReadOnlyList<WaitCondition> waits => _waits;

    /// <param name="seconds">Seconds until the action. Without any there is no timer.</param>
    /// <param name="loops">How often the action runs; below 0 for ever.</param>
    /// <param name="unscale">Whether the timer goes on while the game is paused.</param>
    /// <param name="action">The action. Without one there is no timer.</param>
    public SecondsTimer? AddTimer(float seconds, int loops, bool unscale, Action? action) =>
        seconds > 0 && action is not null ? Add(_secondsTimers, new SecondsTimer(seconds, loops, unscale, action)) : null;

    public SecondsTimer? AddTimer(float seconds, Action? action) => AddTimer(seconds, 1, false, action);
    public SecondsTimer? AddTimer(float seconds, int loops, Action? action) => AddTimer(seconds, loops, false, action);
    public SecondsTimer? AddUnscaleTimer(float seconds, Action? action) => AddTimer(seconds, 1, true, action);
    public SecondsTimer? AddUnscaleTimer(float seconds, int loops, Action? action) => AddTimer(seconds, loops, true, action);

    public void RemoveTimer(SecondsTimer? timer) => timer?.IsOver = true;
    public void RemoveTimer(Action action) => Remove(_secondsTimers, action);

    public FrameTimer? AddFrameTimer(Action? action) => AddFrameTimer(1, 1, action);
    public FrameTimer? AddFrameTimer(int frames, Action? action) => AddFrameTimer(frames, 1, action);

    /// <inheritdoc cref="AddTimer(float, int, bool, Action)"/>
    public FrameTimer? AddFrameTimer(int frames, int loops, Action? action) =>
        frames >= 1 && action is not null ? Add(_frameTimers, new FrameTimer(frames, loops, action)) : null;

    public void RemoveFrameTimer(FrameTimer? timer) => timer?.IsOver = true;
    public void RemoveFrameTimer(Action action) => Remove(_frameTimers, action);
    public void RemoveWaitUtil(Action action) => Remove(_waits, action);

    private static void Remove<T>(List<T> timers, Action action) where T : BoundTimer
    {
        foreach (var timer in timers)
            timer.IsOver |= timer.action == action;
    }
}
