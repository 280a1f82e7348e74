namespace Tidemark.Game;

/// <summary>A component whose Deferred methods wait until the save and the services are loaded.</summary>
public abstract class DeferredBehaviour : Component
{
    private State _state;
    private bool _isWaiting;

    /// <summary>Whether the engine has called <see cref="OnStarted"/>, even if <see cref="DeferredStart"/> still has to wait.</summary>
    private bool _isStarted;

    /// <summary>Whether <see cref="DeferredOnEnable"/> was called, even if it is still running, so that <see cref="DeferredOnDisable"/> must follow.</summary>
    private bool _isEnableDone;
    private bool _isStartDone;

    /// <summary>The last call that the component got from the engine.</summary>
    public enum State
    {
        None = 0,
        Created = 1,
        Enabled = 2,
        Started = 3,
        Disabled = 4,
        Destroyed = 5,
    }

    /// <summary>Ends the waiting of all components, in the order in which they were created.</summary>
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
            // An error in one component must not keep the others waiting.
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
