namespace Tidemark.Game;

/// <summary>Content that code asks for by a name, which may be written like a path: only its last part counts.</summary>
internal static class Resources
{
    public static T? Find<T>(string path) where T : EngineObject
    {
        var name = path[(path.LastIndexOf('/') + 1)..];
        var content = World.Current.Content;
        if (typeof(T) == typeof(SceneObject))
            return content.FindPrefab(name) as T;
        return typeof(T).IsAssignableTo(typeof(Component)) ? content.FindPrefab(name)?.GetComponent<T>() : content.Find<T>(name);
    }

    /// <summary>A copy of an object or component; anything else is shared.</summary>
    public static T Copy<T>(T original, Transform? parent = null) where T : EngineObject => (T)(EngineObject)(original switch
    {
        SceneObject template => World.Current.Instantiate(template, parent),
        Component template => World.Current.Instantiate(template, parent),
        _ => original,
    });

    public static ArgumentException Missing<T>(string path) => new($"There is no {typeof(T).Name} '{path}'.", nameof(path));
}
