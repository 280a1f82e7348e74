namespace Tidemark.Game.Edition;

/// <summary>Counts how long the game has run, and reports it whenever the window is hidden, as the player may not come back, and at the end.</summary>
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
