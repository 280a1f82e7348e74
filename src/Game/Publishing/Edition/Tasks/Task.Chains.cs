namespace Tidemark.Game.Edition;

// Lets tasks pause, and wait for each other.
public sealed partial class Task
{
    public event Action<Task>? onPaused;
    public event Action<Task>? onUnpaused;

    /// <summary>Completes when all the tasks have completed. A stopped task never completes.</summary>
    public static Task WhenAll(params Task[] tasks) => WhenAny(tasks.Length, tasks);

    public static Task WhenAny(params Task[] tasks) => WhenAny(1, tasks);

    /// <summary>Completes when this many of the tasks have completed: at least one, at most all.</summary>
    public static Task WhenAny(int count, params Task[] tasks) => Start(WaitFor(Math.Min(Math.Max(count, 1), tasks.Length), tasks));

    public void Pause()
    {
        IsPaused = true;
        onPaused?.Invoke(this);
    }

    public void Unpause()
    {
        IsPaused = false;
        onUnpaused?.Invoke(this);
    }

    public Task SetName(string name)
    {
        Name = name;
        return this;
    }

    public Task OnStart(Action<Task>? action)
    {
        onStarted += action;
        return this;
    }

    public Task OnPause(Action<Task>? action)
    {
        onPaused += action;
        return this;
    }

    public Task OnUnPause(Action<Task>? action)
    {
        onUnpaused += action;
        return this;
    }

    public Task OnStop(Action<Task>? action)
    {
        onStoped += action;
        return this;
    }

    /// <summary>Begins further steps when this task has completed.</summary>
    /// <returns>The task that runs the further steps.</returns>
    public Task ContinueWith(IEnumerator<Wait>? routine, Action<Task>? onCompleted = null)
    {
        var next = Create(routine, onCompleted);
        Start(StartAfterThis(next));
        return next;
    }

    /// <summary>Lets another task begin when this one has completed.</summary>
    public Task ContinueWith(Task next)
    {
        next.IsPaused = true;
        Start(StartAfterThis(next));
        return next;
    }

    public Task Then(IEnumerator<Wait>? routine, Action<Task>? onCompleted = null) => ContinueWith(routine, onCompleted);
    public Task Then(Task next) => ContinueWith(next);

    private static IEnumerator<Wait> WaitFor(int count, Task[] tasks)
    {
        do
            yield return Wait.EndOfFrame;
        while (tasks.Count(task => task.IsCompleted) < count);
    }

    private IEnumerator<Wait> StartAfterThis(Task next)
    {
        while (!IsCompleted)
        {
            // A stopped task never completes, so the next one never begins.
            if (IsStoped)
                yield break;
            yield return Wait.Frame;
        }
        next.Start();
        if (next.IsPaused)
            next.Unpause();
        while (!next.IsCompleted && !next.IsStoped)
            yield return Wait.Frame;
    }
}
