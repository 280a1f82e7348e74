namespace Tidemark.Game;

/// <summary>
/// A component whose steps wait until the start-up has loaded save and services. Then it catches up as far as it has come,
/// and from then on every step runs at once.
/// </summary>
public abstract class DeferredBehaviour : Component
{
    private bool _isWaiting;
    private bool _isStarted;

    /// <summary>Whether each of the two steps has run; a step back runs only after its step forward.</summary>
    private bool _isEnableDone;
    private bool _isStartDone;

    /// <summary>Ends the waiting, in the order in which the components were created.</summary>
    public static void InvokeDeferredEvents()
    {
        var release = World.Current.State<Release>();
        release.IsDone = true;
        for (var i = 0; i < release.Waiting.Count; i++)
            release.Waiting[i].CatchUp();
        release.Waiting.Clear();
    }

    protected sealed override void OnCreated()
    {
        var release = World.State<Release>();
        _isWaiting = !release.IsDone;
        if (_isWaiting)
            release.Waiting.Add(this);
        else
            DeferredAwake();
    }

    protected sealed override void OnEnabled()
    {
        if (!_isWaiting)
            Enable();
    }

    protected sealed override void OnStarted()
    {
        _isStarted = true;
        if (!_isWaiting)
            Start();
    }

    protected sealed override void OnUpdate()
    {
        if (_isStartDone)
            DeferredUpdate();
    }

    protected sealed override void OnDisabled()
    {
        if (!_isEnableDone)
            return;
        _isEnableDone = false;
        DeferredOnDisable();
    }

    protected sealed override void OnDestroyed()
    {
        if (_isWaiting)
            World.State<Release>().Waiting.Remove(this);
        else
            DeferredOnDestroy();
    }

    protected virtual void DeferredAwake() { }
    protected virtual void DeferredOnEnable() { }
    protected virtual void DeferredStart() { }
    protected virtual void DeferredUpdate() { }
    protected virtual void DeferredOnDisable() { }
    protected virtual void DeferredOnDestroy() { }

    private void CatchUp()
    {
        _isWaiting = false;
        try
        {
            DeferredAwake();
            if (IsActiveAndEnabled && !_isEnableDone)
                Enable();
        }
        catch (Exception error)
        {
            // The others still have to catch up.
            Log.Error($"{GetType().Name} on '{SceneObject.Path}': {error.Message}", error);
        }
    }

    private void Enable()
    {
        _isEnableDone = true;
        DeferredOnEnable();
        // The engine starts a component only once, and may have done so while this one waited.
        if (_isStarted && _isEnableDone)
            Start();
    }

    private void Start()
    {
        if (_isStartDone)
            return;
        DeferredStart();
        _isStartDone = true;
    }

    private sealed class Release
    {
        public bool IsDone { get; set; }
        public List<DeferredBehaviour> Waiting { get; } = [];
    }
}
