namespace Tidemark.Game.Edition;

/// <summary>Asks whether a video can be watched, once or again and again, and tells a listener when the answer changes.</summary>
public sealed class SubscribeInfo(string adName, bool loop, float interval, float delay, bool ignoreTimeScale, Action<bool> callback)
{
    private BoundTimer? _timer;

    public string adName { get; } = adName;
    public bool loop { get; } = loop;
    public float interval { get; } = interval;
    public float delay { get; } = delay;
    public bool ignoreTimeScale { get; } = ignoreTimeScale;
    public Action<bool> callback { get; } = callback;

    /// <summary>The last answer that the listener got.</summary>
    public bool isReady { get; private set; }

    internal void Begin() => _timer = delay > 0 ? AskAfter(delay) : GameTimer.inst.AddFrameTimer(Check);

    internal void Cancel() => _timer?.IsOver = true;

    private SecondsTimer? AskAfter(float seconds) => GameTimer.inst.AddTimer(seconds, 1, ignoreTimeScale, Check);

    private void Check()
    {
        // The next question is planned first, so that the callback may cancel it.
        _timer = loop ? AskAfter(interval) : null;
        var ready = AD.IsVideoReady(adName, isForUI: true);
        if (ready == isReady)
            return;
        isReady = ready;
        callback(ready);
    }
}
