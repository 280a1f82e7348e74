namespace Tidemark.Game;

/// <summary>Knows when it is time to save: at most once in a tick.</summary>
public sealed class StorageServiceEventsHandler : Component
{
    private const float Period = 30;                    // seconds

    private long _lastSaveFrame = -1;
    private double _nextSave;

    public event Action? SaveAll;

    /// <summary>It is time to save without holding up the game.</summary>
    public event Action? SaveInBackground;

    protected override void OnCreated()
    {
        _nextSave = World.Clock.UnscaledTime + Period;
        World.SaveWanted += RequestSave;
    }

    protected override void OnUpdate()
    {
        if (World.Clock.UnscaledTime < _nextSave)
            return;
        _nextSave = World.Clock.UnscaledTime + Period;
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
