namespace Tidemark.Game;

/// <summary>
/// A component whose steps wait until the start-up has loaded save and services. Then it catches up as far as it has come,
/// and from then on every step runs at once.
/// </summary>
public abstract class DeferredBehaviour : Component
{
    private State _state;
    private bool _isWaiting;

    /// <summary>By the engine, which does so only once: perhaps while this one waited.</summary>
    private bool _isStarted;

    /// <summary>Whether each of the two steps has run; a step back runs only after its step forward.</summary>
    private bool _isEnableDone;
    private bool _isStartDone;

    /// <summary>What the engine has told it last.</summary>
    public enum State
    {
        None = 0,
        Created = 1,
        Enabled = 2,
        Started = 3,
        Disabled = 4,
        Destroyed = 5,
    }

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
        _state = State.Created;
        var release = World.State<Release>();
        _isWaiting = !release.IsDone;
        if (_isWaiting)
            release.Waiting.Add(this);
        else
            DeferredAwake();
    }

    protected sealed override void OnEnabled()
    {
        _state = State.Enabled;
        if (!_isWaiting)
            Enable();
    }

    protected sealed override void OnStarted()
    {
        _state = State.Started;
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
        _state = State.Disabled;
        if (!_isEnableDone)
            return;
        _isEnableDone = false;
        DeferredOnDisable();
    }

    protected sealed override void OnDestroyed()
    {
        _state = State.Destroyed;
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
            if (_state is State.Enabled or State.Started && !_isEnableDone)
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
