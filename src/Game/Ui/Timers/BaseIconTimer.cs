namespace Tidemark.Game;

/// <summary>Counts down a time and shows what is left of it. It stands still while the game is paused.</summary>
public abstract class BaseIconTimer : Component
{
    private Routine? _countdown;

    /// <summary>Whether the time stands still.</summary>
    public bool IsHeld { get; set; }

    /// <summary>Seconds from full to empty.</summary>
    [field: Authored] protected float Time { get; private set; } = 5;

    /// <param name="callback">Called when the time is up.</param>
    /// <param name="time">Seconds from full to empty; 0 keeps the last value.</param>
    /// <param name="currentTime">Seconds that are left.</param>
    public void StartTimer(Action? callback, float time, float currentTime)
    {
        StopTimer();
        if (time > 0)
            Time = time;
        _countdown = StartRoutine(CountDown(callback, currentTime));
    }

    public void StopTimer()
    {
        StopRoutine(_countdown);
        _countdown = null;
    }

    protected abstract void UpdateTime(float left);

    private IEnumerator<Wait> CountDown(Action? callback, float left)
    {
        while (left > 0)
        {
            if (!IsHeld)
                left = MathF.Max(0, left - World.Clock.DeltaTime);
            UpdateTime(left);
            yield return Wait.Frame;
        }
        _countdown = null;
        callback?.Invoke();
    }
}
