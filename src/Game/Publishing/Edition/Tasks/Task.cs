namespace Tidemark.Game.Edition;

/// <summary>Steps that run over many ticks, even if the scene changes meanwhile.</summary>
public sealed partial class Task
{
    private readonly IEnumerator<Wait>? _routine;
    private string _name;

    private Task(IEnumerator<Wait>? routine)
    {
        _routine = routine;
        _name = $"Task{++World.Current.State<Counter>().Made}";
    }

    public event Action<Task>? onStarted;
    public event Action<Task>? onCompleted;
    public event Action<Task>? onStoped;

    /// <summary>The name in the list of running tasks.</summary>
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

    public Task Start()
    {
        if (IsRunning)
            return this;
        IsRunning = true;
        TaskManager.inst.AddTask(this, Run());
        onStarted?.Invoke(this);
        return this;
    }

    public void Stop()
    {
        IsStoped = true;
        IsRunning = false;
    }

    public Task OnComplete(Action<Task>? action)
    {
        onCompleted += action;
        return this;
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
