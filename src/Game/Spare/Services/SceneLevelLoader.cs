namespace Tidemark.Game;

/// <summary>Loads a level in place of the last one.</summary>
public sealed class SceneLevelLoader
{
    private Scene? _scene;
    private State _state;

    /// <summary>Whether new objects become part of the loaded level.</summary>
    public bool AutoSetActiveScene { get; set; }

    public GameSession? CurrentSession { get; private set; }
    public bool IsLoaded => _scene is { IsLoaded: true };

    /// <summary>Loads a level. If it is already loaded, the callback is not called.</summary>
    /// <param name="loadAsync">Whether to wait until the present tick has ended.</param>
    /// <exception cref="InvalidOperationException">A level is being loaded or unloaded.</exception>
    public void Load(string sceneName, bool loadAsync, Action<Scene>? callback)
    {
        Log.Info($"sceneName============>{sceneName}");
        if (_state != State.Ready)
            throw new InvalidOperationException($"Failed load scene '{sceneName}' because another async operation not completed.");
        if (!IsLoaded)
            Begin(sceneName, loadAsync, callback);
        else if (_scene!.Name != sceneName)
            Unload(() => Begin(sceneName, loadAsync, callback));
    }

    /// <inheritdoc cref="Load(string, bool, Action{Scene})"/>
    public void Load(string sceneName, Action<Scene>? callback) => Load(sceneName, loadAsync: true, callback);

    /// <exception cref="InvalidOperationException">A level is being loaded or unloaded.</exception>
    public void Unload(Action? callback = null)
    {
        if (_state != State.Ready)
            throw new InvalidOperationException("Failed unload scene because another async operation not completed.");
        if (!IsLoaded)
        {
            callback?.Invoke();
            return;
        }
        CurrentSession = null;
        _state = State.Unloading;
        World.Current.UnloadSceneAsync(_scene!).ContinueInContextWith(_ =>
        {
            _state = State.Ready;
            callback?.Invoke();
        });
    }

    private void Begin(string sceneName, bool loadAsync, Action<Scene>? callback)
    {
        _state = State.Loading;
        if (loadAsync)
            World.Current.Tasks.Post(() => Finish(sceneName, callback));
        else
            Finish(sceneName, callback);
    }

    private void Finish(string sceneName, Action<Scene>? callback)
    {
        try
        {
            _scene = World.Current.LoadScene(sceneName);
        }
        finally
        {
            // After a failure the next level can still be loaded.
            _state = State.Ready;
        }
        if (AutoSetActiveScene)
            World.Current.ActiveScene = _scene;
        CurrentSession = _scene.FindInRoots<GameSession>();
        callback?.Invoke(_scene);
    }

    private enum State
    {
        Ready = 0,
        Loading = 1,
        Unloading = 2,
    }
}
