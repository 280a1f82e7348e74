namespace Tidemark.Game.Edition;

/// <summary>Runs actions after some seconds, after some ticks, or when a condition holds.</summary>
public sealed class GameTimer : SingletonBehaviour<GameTimer>
{
    private readonly List<SecondsTimer> _secondsTimers = [];
    private readonly List<FrameTimer> _frameTimers = [];
    private readonly List<WaitCondition> _waits = [];

    /// <summary>Raised every tick. Gets the seconds since the last tick, first in game time and then in real time.</summary>
    public event Action<float, float>? OnMonoUpdate;

    public IReadOnlyList<SecondsTimer> secondsTimers => _secondsTimers;
    public IReadOnlyList<FrameTimer> frameTimers => _frameTimers;
    public IReadOnlyList<WaitCondition> waits => _waits;

    /// <param name="seconds">Seconds before each run of the action. If they are 0 or less, no timer is made.</param>
    /// <param name="loops">How often the action runs; below 0 for ever.</param>
    /// <param name="unscale">Whether the timer goes on while the game is paused.</param>
    /// <param name="action">The action. If it is null, no timer is made.</param>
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

    public FrameTimer? AddFrameTimer(int frames, int loops, Action? action) =>
        frames >= 1 && action is not null ? Add(_frameTimers, new FrameTimer(frames, loops, action)) : null;

    public void RemoveFrameTimer(FrameTimer? timer) => timer?.IsOver = true;
    public void RemoveFrameTimer(Action action) => Remove(_frameTimers, action);

    public WaitCondition WaitUtil(Func<bool> condition, Action action) => Add(_waits, new WaitCondition(condition, action));
    public void RemoveWaitUtil(WaitCondition? wait) => wait?.IsOver = true;
    public void RemoveWaitUtil(Action action) => Remove(_waits, action);

    protected override void OnUpdate()
    {
        var (scaled, unscaled) = (World.Clock.DeltaTime, World.Clock.UnscaledDeltaTime);
        Step(_secondsTimers, scaled, unscaled);
        Step(_frameTimers, scaled, unscaled);
        Step(_waits, scaled, unscaled);
        OnMonoUpdate?.Invoke(scaled, unscaled);
    }

    private static T Add<T>(List<T> timers, T timer)
    {
        timers.Add(timer);
        return timer;
    }

    private static void Remove<T>(List<T> timers, Action action) where T : BoundTimer
    {
        foreach (var timer in timers)
            timer.IsOver |= timer.action == action;
    }

    private void Step<T>(List<T> timers, float scaled, float unscaled) where T : BoundTimer
    {
        // The loop runs backwards, so that a timer which an action adds to this list waits for the next tick.
        for (var i = timers.Count - 1; i >= 0; i--)
        {
            if (!timers[i].IsValid)
                continue;
            try
            {
                timers[i].Step(scaled, unscaled);
            }
            catch (Exception error)
            {
                // An action that fails must not hold up the others.
                Log.Error($"The action of a timer has failed: {error.Message}", error);
            }
        }
        timers.RemoveAll(static timer => !timer.IsValid);
    }
}
