namespace Tidemark.Engine;

/// <summary>What a routine waits for: <c>yield return Wait.Seconds(2);</c>. The default value waits for the next tick.</summary>
public readonly struct Wait
{
    private Wait(WaitKind kind, float time = 0, object? subject = null) => (Kind, Time, Subject) = (kind, time, subject);

    public static Wait Frame => default;

    /// <summary>Waits for the end of the next physics step, after the triggers have reported who entered and left.</summary>
    public static Wait PhysicsStep => new(WaitKind.PhysicsStep);

    /// <summary>Waits until the late updates of a tick are done.</summary>
    public static Wait EndOfFrame => new(WaitKind.EndOfFrame);

    internal WaitKind Kind { get; }
    internal float Time { get; }
    internal object? Subject { get; }

    public static Wait Seconds(float seconds) => new(WaitKind.Seconds, seconds);

    /// <summary>Seconds that also pass while the game is paused.</summary>
    public static Wait UnscaledSeconds(float seconds) => new(WaitKind.UnscaledSeconds, seconds);

    /// <summary>The condition is first checked in the next tick.</summary>
    public static Wait Until(Func<bool> condition) => new(WaitKind.Condition, subject: condition);

    /// <summary>Waits until the task has ended, even with an error.</summary>
    public static Wait For(Task task) => new(WaitKind.Task, subject: task);

    public static Wait For(Routine routine) => new(WaitKind.Routine, subject: routine);

    /// <summary>Runs other steps as if they were written here.</summary>
    public static Wait For(IEnumerator<Wait> steps) => new(WaitKind.Steps, subject: steps);

    public static implicit operator Wait(Task task) => For(task);
    public static implicit operator Wait(Routine routine) => For(routine);
}
