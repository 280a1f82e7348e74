namespace Tidemark.Game;

/// <summary>Keeps one level loaded, and changes it for another. Unlike <see cref="AddressableHelper"/> it shows nothing and calls back.</summary>
public sealed class SceneLevelLoader
{
    private Scene? _scene;
    private State _state;

    /// <summary>Lets new objects go into the level.</summary>
    public bool AutoSetActiveScene { get; set; }

    public GameSession? CurrentSession { get; private set; }
    public bool IsLoaded => _scene is { IsLoaded: true };

    /// <summary>Does nothing, and calls nobody, when that level is loaded already.</summary>
    /// <param name="loadAsync">Lets the present tick end first.</param>
    /// <exception cref="InvalidOperationException">Something is being loaded or unloaded.</exception>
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

    /// <exception cref="InvalidOperationException">Something is being loaded or unloaded.</exception>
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
            // A level that cannot be loaded must not keep the next one out.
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
