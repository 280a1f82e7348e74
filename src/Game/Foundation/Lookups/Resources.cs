namespace Tidemark.Game;

/// <summary>Finds content by its name. The name may be written like a path, of which only the last part counts.</summary>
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

    /// <summary>Copies an object or component. Anything else is shared and returned as it is.</summary>
    public static T Copy<T>(T original, Transform? parent = null) where T : EngineObject => (T)(EngineObject)(original switch
    {
        SceneObject template => World.Current.Instantiate(template, parent),
        Component template => World.Current.Instantiate(template, parent),
        _ => original,
    });

    public static ArgumentException Missing<T>(string path) => new($"There is no {typeof(T).Name} '{path}'.", nameof(path));
}
