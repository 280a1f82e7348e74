namespace Tidemark.Engine;

/// <summary>What a routine waits for: <c>yield return Wait.Seconds(2);</c>. The default value waits for the next tick.</summary>
public readonly struct Wait
{
    private Wait(WaitKind kind, float time = 0, object? subject = null) => (Kind, Time, Subject) = (kind, time, subject);

    public static Wait Frame => default;

    /// <summary>Waits for the end of the next physics step, when triggers have reported who entered and left. A step that has already begun does not count.</summary>
    public static Wait PhysicsStep => new(WaitKind.PhysicsStep);

    /// <summary>Waits until the late updates of this tick are done.</summary>
    public static Wait EndOfFrame => new(WaitKind.EndOfFrame);

    internal WaitKind Kind { get; }
    internal float Time { get; }
    internal object? Subject { get; }

    public static Wait Seconds(float seconds) => new(WaitKind.Seconds, seconds);

    /// <summary>Waits for seconds that also pass while the game is paused, whatever the <see cref="Clock.TimeScale"/>.</summary>
    public static Wait UnscaledSeconds(float seconds) => new(WaitKind.UnscaledSeconds, seconds);

    /// <summary>Waits until the condition holds. The condition is checked once a tick, for the first time in the next tick.</summary>
    public static Wait Until(Func<bool> condition) => new(WaitKind.Condition, subject: condition);

    /// <summary>Waits until the task has ended in whatever way; the routine looks at the result itself.</summary>
    public static Wait For(Task task) => new(WaitKind.Task, subject: task);

    /// <summary>Waits until another routine has ended.</summary>
    public static Wait For(Routine routine) => new(WaitKind.Routine, subject: routine);

    /// <summary>Runs other steps as if they were written here. The routine goes on in the same tick in which they end.</summary>
    public static Wait For(IEnumerator<Wait> steps) => new(WaitKind.Steps, subject: steps);

    public static implicit operator Wait(Task task) => For(task);
    public static implicit operator Wait(Routine routine) => For(routine);
}
