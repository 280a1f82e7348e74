namespace Tidemark.Game.Edition;

/// <summary>Calls its action once, when the condition holds.</summary>
public sealed class WaitCondition(Func<bool> condition, Action action) : BoundTimer(action)
{
    public Func<bool> condition { get; } = condition;
    public bool isDone => IsOver;

    internal override void Step(float scaled, float unscaled)
    {
        if (!condition())
            return;
        IsOver = true;
        action();
    }
}
