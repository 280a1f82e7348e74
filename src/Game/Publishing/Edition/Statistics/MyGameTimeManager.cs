namespace Tidemark.Game.Edition;

/// <summary>Tells the publisher how long the player has played since the game started.</summary>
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
