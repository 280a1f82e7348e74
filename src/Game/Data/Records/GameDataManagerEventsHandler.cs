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
        // A closing game is paused first. If that was in this tick, the records are already written.
        if (_lastSaveFrame != World.Clock.Frame)
            ApplicationClosing?.Invoke();
    }
}
