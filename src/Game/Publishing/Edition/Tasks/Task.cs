namespace Tidemark.Game.Edition;

/// <summary>
/// Steps that run over many ticks, even if the scene changes meanwhile. They begin one tick after <see cref="Start()"/> and end either
/// completed or stopped.
/// </summary>
public sealed class Task
{
    private readonly IEnumerator<Wait>? _routine;
    private string _name;

    private Task(IEnumerator<Wait>? routine)
    {
        _routine = routine;
        _name = $"Task{++World.Current.State<Counter>().Made}";
    }

    public event Action<Task>? onStarted;
    public event Action<Task>? onPaused;
    public event Action<Task>? onUnpaused;
    public event Action<Task>? onCompleted;
    public event Action<Task>? onStoped;

    /// <summary>The name in the list of running tasks. A blank name changes nothing.</summary>
    public string Name
    {
        get => _name;
        set => _name = string.IsNullOrWhiteSpace(value) ? _name : value;
    }

    public bool IsRunning { get; private set; }
    public bool IsCompleted { get; private set; }
    public bool IsPaused { get; private set; }
    public bool IsStoped { get; private set; }

    public static Task Create(IEnumerator<Wait>? routine, Action<Task>? onCompleted = null, bool autoStart = false)
    {
        var task = new Task(routine).OnComplete(onCompleted);
        return autoStart ? task.Start() : task;
    }

    public static Task Start(IEnumerator<Wait>? routine, Action<Task>? onCompleted = null) => Create(routine, onCompleted, autoStart: true);

    /// <summary>Completes when all the tasks have completed. A stopped task never completes.</summary>
    public static Task WhenAll(params Task[] tasks) => WhenAny(tasks.Length, tasks);

    public static Task WhenAny(params Task[] tasks) => WhenAny(1, tasks);

    /// <summary>Completes when this many of the tasks have completed: at least one, at most all.</summary>
    public static Task WhenAny(int count, params Task[] tasks) => Start(WaitFor(Math.Min(Math.Max(count, 1), tasks.Length), tasks));

    public Task Start()
    {
        if (IsRunning)
            return this;
        IsRunning = true;
        TaskManager.inst.AddTask(this, Run());
        onStarted?.Invoke(this);
        return this;
    }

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

    public void Stop()
    {
        IsStoped = true;
        IsRunning = false;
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

    public Task OnComplete(Action<Task>? action)
    {
        onCompleted += action;
        return this;
    }

    public Task OnStop(Action<Task>? action)
    {
        onStoped += action;
        return this;
    }

    /// <summary>Begins further steps when this task has completed.</summary>
    /// <returns>The task of those steps.</returns>
    public Task ContinueWith(IEnumerator<Wait>? routine, Action<Task>? onCompleted = null)
    {
        var next = Create(routine, onCompleted);
        Start(StartAfterThis(next));
        return next;
    }

    /// <summary>Lets the other task wait until this one has completed.</summary>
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

    private IEnumerator<Wait> Run()
    {
        try
        {
            yield return Wait.Frame;
            while (IsRunning)
            {
                if (IsPaused)
                    yield return Wait.Frame;
                else if (_routine?.MoveNext() == true)
                    yield return _routine.Current;
                else
                    IsRunning = false;
            }
            if (!IsStoped)
                IsCompleted = true;
        }
        finally
        {
            // Steps that ended with an error never complete, so the task is stopped.
            if (!IsCompleted)
                Stop();
        }
        (IsStoped ? onStoped : onCompleted)?.Invoke(this);
    }

    private sealed class Counter
    {
        public uint Made { get; set; }
    }
}
