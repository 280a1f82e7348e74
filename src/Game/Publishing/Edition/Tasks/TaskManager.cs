namespace Tidemark.Game.Edition;

/// <summary>Runs the tasks.</summary>
public sealed class TaskManager : SingletonBehaviour<TaskManager>
{
    private readonly List<TaskInfo> _taskInfos = [];

    public IReadOnlyList<TaskInfo> taskInfos => _taskInfos;

    public static Task StartTask(IEnumerator<Wait>? routine, Action<Task>? onCompleted = null) => Task.Start(routine, onCompleted);
    public static Task CreateTask(IEnumerator<Wait>? routine, Action<Task>? onCompleted = null, bool autoStart = false) => Task.Create(routine, onCompleted, autoStart);

    internal void AddTask(Task task, IEnumerator<Wait> steps)
    {
        if (!_taskInfos.Exists(info => info.task == task))
            _taskInfos.Add(new TaskInfo(task));
        StartRoutine(steps);
    }

    protected override void OnUpdate()
    {
        for (var i = _taskInfos.Count - 1; i >= 0; i--)
        {
            if (_taskInfos[i].task is { IsCompleted: true } or { IsStoped: true })
                _taskInfos.RemoveAt(i);
            else
                _taskInfos[i].Refresh();
        }
    }
}
