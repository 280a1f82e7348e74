namespace Tidemark.Game.Edition;

/// <summary>A timer whose action may run several times.</summary>
public abstract class LoopTimer(int loops, Action action) : BoundTimer(action)
{
    /// <summary>How often the action still runs; below 0 for ever.</summary>
    public int loops { get; private set; } = loops;

    /// <summary>Counts one tick. True when the action is due.</summary>
    protected abstract bool Advance(float scaled, float unscaled);

    internal sealed override void Step(float scaled, float unscaled)
    {
        if (loops == 0)
        {
            IsOver = true;
            return;
        }
        if (!Advance(scaled, unscaled))
            return;
        if (loops > 0)
            IsOver = --loops == 0;
        action();
    }
}
