namespace Tidemark.Engine;

public sealed partial class World
{
    private readonly List<Scene> _scenes = [];
    private Scene _activeScene;

    /// <summary>Called when the active objects of a new scene have been created and enabled.</summary>
    public event Action<Scene>? SceneLoaded;

    /// <summary>Called when a scene's objects are gone.</summary>
    public event Action<Scene>? SceneUnloaded;

    /// <summary>The loaded scenes, oldest first, without <see cref="KeptScene"/>.</summary>
    public IReadOnlyList<Scene> Scenes => _scenes;

    /// <summary>The scene for objects that stay when all other scenes go.</summary>
    public Scene KeptScene { get; }

    /// <summary>The scene for new objects without a parent.</summary>
    public Scene ActiveScene
    {
        get => _activeScene;
        set
        {
            if (value.World != this || !value.IsLoaded)
                throw new ArgumentException($"Scene '{value}' is not loaded.", nameof(value));
            Activate(value);
        }
    }

    /// <summary>Loads a scene beside the others; its active objects are created and enabled before this returns.</summary>
    /// <exception cref="ContentException">The scene, or something it uses, has mistakes; nothing was loaded.</exception>
    public Scene LoadScene(string name)
    {
        var holder = Content.Copy(Content.FindSceneTemplate(name).Transform);
        var scene = new Scene(this, name);
        _scenes.Add(scene);
        if (_activeScene == KeptScene)
            Activate(scene);
        foreach (var root in holder.ReleaseChildren())
        {
            Life.Enter(root.SceneObject, scene);
            root.Link(null);
        }
        Life.Refresh([.. scene.RootList]);
        SceneLoaded?.Invoke(scene);
        return scene;
    }

    /// <summary>Removes a scene at the end of this tick.</summary>
    public Task UnloadSceneAsync(Scene scene) => Removal.Unload(scene);

    public Scene? FindScene(string name) => _scenes.Find(scene => scene.Name == name);

    /// <summary>Lets an object outlive its scene.</summary>
    public void Keep(SceneObject root)
    {
        root.Transform.SetParent(null);
        MoveToScene(root, KeptScene);
    }

    public void MoveToScene(SceneObject root, Scene scene)
    {
        if (root.Transform.Parent is not null)
            throw new ArgumentException($"'{root.Path}' does not stand at the top of its scene.", nameof(root));
        if (root.Scene == scene)
            return;
        root.Transform.Unlink();
        Lifecycle.SetScene(root, scene);
        root.Transform.Link(null);
    }

    internal void Forget(Scene scene)
    {
        _scenes.Remove(scene);
        if (_activeScene == scene)
            Activate(_scenes.Count > 0 ? _scenes[0] : KeptScene);
    }

    internal void AnnounceUnloaded(Scene scene)
    {
        Physics.ForgetGone();
        Navigation.ForgetGone();
        SceneUnloaded?.Invoke(scene);
    }

    private void Activate(Scene scene)
    {
        if (_activeScene == scene)
            return;
        _activeScene = scene;
        Clock.BeginLevel();
    }
}
