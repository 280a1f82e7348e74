namespace Tidemark.Game.Edition;

/// <summary>Runs actions after some seconds, after some ticks or when a condition holds, even if the scene changes meanwhile.</summary>
public sealed partial class GameTimer : SingletonBehaviour<GameTimer>
{
    private readonly List<SecondsTimer> _secondsTimers = [];
    private readonly List<FrameTimer> _frameTimers = [];
    private readonly List<WaitCondition> _waits = [];

    /// <summary>Raised every tick, with its scaled and its real seconds.</summary>
    public event Action<float, float>? OnMonoUpdate;

    public WaitCondition WaitUtil(Func<bool> condition, Action action) => Add(_waits, new WaitCondition(condition, action));
    public void RemoveWaitUtil(WaitCondition? wait) => wait?.IsOver = true;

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

    private void Step<T>(List<T> timers, float scaled, float unscaled) where T : BoundTimer
    {
        // The loop runs backwards, so that a timer which an action adds now waits for the next tick.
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
