namespace Tidemark.Game.Edition;

/// <summary>Counts how long the player has played since the start. Reports it when he quits, and whenever the window is hidden, as he may not come back.</summary>
public sealed class MyGameTimeManager : Singleton<MyGameTimeManager>
{
    private readonly PlayTime _time = new();

    public void OnSelfTime() => _time.Report();

    protected override void OnStarted() => StartRoutine(_time.Count());

    protected override void OnApplicationPause(bool paused)
    {
        if (paused)
            OnSelfTime();
    }
}
