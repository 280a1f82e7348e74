namespace Tidemark.Game.Edition;

/// <summary>A running task, and its state in the last tick.</summary>
public sealed class TaskInfo(Task task)
{
    public Task task { get; } = task;
    public string name { get; private set; } = "";
    public bool running { get; private set; }
    public bool pause { get; private set; }
    public bool stoped { get; private set; }

    internal void Refresh() => (name, running, pause, stoped) = (task.Name, task.IsRunning, task.IsPaused, task.IsStoped);
}
