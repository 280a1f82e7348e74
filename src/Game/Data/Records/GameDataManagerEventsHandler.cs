namespace Tidemark.Game;

/// <summary>Knows when the <see cref="GameDataManager"/> must write its records.</summary>
public sealed class GameDataManagerEventsHandler : Component
{
    private long _lastSaveFrame = -1;

    public event Action? ApplicationClosing;

    protected override void OnApplicationPause(bool paused)
    {
        if (!paused)
            return;
        _lastSaveFrame = World.Clock.Frame;
        GameDataManager.Instance.SaveAll();
    }

    protected override void OnDestroyed()
    {
        // The records may just have been written, in the pause before the end.
        if (_lastSaveFrame != World.Clock.Frame)
            ApplicationClosing?.Invoke();
    }
}
