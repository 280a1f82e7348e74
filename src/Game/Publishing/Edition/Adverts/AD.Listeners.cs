namespace Tidemark.Game.Edition;

// Tells listeners when videos can be watched, and how they end.
public static partial class AD
{
    private const float INTERVAL_LAZY_READY = 5;        // seconds for which the last answer is used again

    /// <summary>As <see cref="IsVideoReady"/>, but asks at most every five seconds.</summary>
    public static bool IsVideoReady_Lazy(string adName, bool isForUI = false)
    {
        var state = GetLazy(adName);
        if (World.Current.Clock.UnscaledTime >= state.LastTime + INTERVAL_LAZY_READY)
            (state.IsReady, state.LastTime) = (IsVideoReady(adName, isForUI), World.Current.Clock.UnscaledTime);
        return state.IsReady;
    }

    /// <summary>Makes the next call of <see cref="IsVideoReady_Lazy"/> ask again.</summary>
    public static void ResetVideoReady_Lazy(string adName)
    {
        var state = GetLazy(adName);
        (state.IsReady, state.LastTime) = (false, double.NegativeInfinity);
    }

    /// <summary>Asks whether a video is ready, and calls back if it is.</summary>
    /// <param name="loop">Whether to go on asking, and to call back at every change.</param>
    /// <param name="interval">Seconds between two questions, at least 1.</param>
    /// <param name="delay">Seconds before the first question; 0 for the next tick.</param>
    /// <param name="ignoreTimeScale">Whether the questions go on while the game is paused.</param>
    /// <param name="callback">Gets true when the video is ready, and false when it no longer is.</param>
    public static SubscribeInfo SubscribeVideoReady(string adName, bool loop, float interval, float delay, bool ignoreTimeScale, Action<bool> callback)
    {
        var subscription = new SubscribeInfo(adName, loop, MathF.Max(interval, 1), MathF.Max(delay, 0), ignoreTimeScale, callback);
        subscription.Begin();
        Now.Subscribes.Add(subscription);
        return subscription;
    }

    public static void UnsubscribeVideoReady(string adName, Action<bool> callback) =>
        UnsubscribeVideoReady(Now.Subscribes.Find(known => known.adName == adName && known.callback == callback));

    public static void UnsubscribeVideoReady(SubscribeInfo? subscription)
    {
        if (subscription is null)
            return;
        subscription.Cancel();
        Now.Subscribes.Remove(subscription);
    }

    /// <param name="handler">Called each time a button checks its video and finds it ready. Gets the name of the video.</param>
    /// <param name="multi">Whether a handler that is registered twice is called twice.</param>
    public static void RegEventVideoReady(Action<string>? handler, bool multi = false) => Register(Now.EventVideReady, handler, multi);

    /// <summary>As <see cref="RegEventVideoReady"/>, for videos that were watched.</summary>
    public static void RegEventVideoPlayed(Action<string>? handler, bool multi = false) => Register(Now.EventVideoPlayed, handler, multi);

    /// <summary>As <see cref="RegEventVideoReady"/>, for videos that were not watched to the end.</summary>
    public static void RegEventVideoFailed(Action<string>? handler, bool multi = false) => Register(Now.EventVideoFailed, handler, multi);

    public static void UnRegEventVideoReady(Action<string> handler) => Now.EventVideReady.Remove(handler);
    public static void UnRegEventVideoPlayed(Action<string> handler) => Now.EventVideoPlayed.Remove(handler);
    public static void UnRegEventVideoFailed(Action<string> handler) => Now.EventVideoFailed.Remove(handler);

    private static void Register(List<Action<string>> handlers, Action<string>? handler, bool multi)
    {
        if (handler is null)
            return;
        if (!multi)
            handlers.Remove(handler);
        handlers.Add(handler);
    }

    private static LazyReady GetLazy(string adName)
    {
        if (!Now.LazyReadyStates.TryGetValue(adName, out var state))
            Now.LazyReadyStates.Add(adName, state = new LazyReady());
        return state;
    }

    private sealed class LazyReady
    {
        public double LastTime { get; set; } = double.NegativeInfinity;
        public bool IsReady { get; set; }
    }

    private sealed partial class State
    {
        public Dictionary<string, LazyReady> LazyReadyStates { get; } = [];
        public List<SubscribeInfo> Subscribes { get; } = [];
    }
}
