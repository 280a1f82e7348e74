namespace Tidemark.Game;

/// <summary>Knows when it is time to save.</summary>
public sealed class StorageServiceEventsHandler : Component
{
    private static readonly TimeSpan Period = TimeSpan.FromSeconds(30);

    private long _lastSaveFrame = -1;
    private DateTime _lastSave;

    public event Action? SaveAll;
    public event Action? SaveInBackground;

    protected override void OnCreated()
    {
        _lastSave = World.Clock.UtcNow;
        World.SaveWanted += RequestSave;
    }

    protected override void OnUpdate()
    {
        // Calendar time, as game time runs slower on a slow machine. The clock may also be set back.
        if ((World.Clock.UtcNow - _lastSave).Duration() < Period)
            return;
        _lastSave = World.Clock.UtcNow;
        SaveInBackground?.Invoke();
    }

    protected override void OnApplicationPause(bool paused)
    {
        if (paused)
            RequestSave();
    }

    protected override void OnDestroyed()
    {
        World.SaveWanted -= RequestSave;
        RequestSave();
    }

    private void RequestSave()
    {
        if (_lastSaveFrame == World.Clock.Frame)
            return;
        _lastSaveFrame = World.Clock.Frame;
        SaveAll?.Invoke();
    }
}
