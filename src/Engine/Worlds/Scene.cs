namespace Tidemark.Engine;

/// <summary>Objects that are loaded and unloaded together.</summary>
public sealed class Scene
{
    internal readonly List<SceneObject> RootList = [];
    internal readonly TaskCompletionSource Left = new();

    internal Scene(World world, string name)
    {
        World = world;
        Name = name;
    }

    public World World { get; }
    public string Name { get; }
    public bool IsLoaded { get; internal set; } = true;
    public IReadOnlyList<SceneObject> Roots => RootList;
    internal bool IsLeaving { get; set; }

    public T? GetComponent<T>(bool includeInactive = false) where T : class
    {
        foreach (var root in RootList)
        {
            if (root.GetComponentInChildren<T>(includeInactive) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>The object at a path such as <c>Pier/Gate</c>, or none.</summary>
    public SceneObject? Find(string path)
    {
        path = path.TrimStart('/');
        var end = path.IndexOf('/');
        var name = end < 0 ? path : path[..end];
        return RootList.Find(root => root.Name == name)?.Find(end < 0 ? "" : path[end..]);
    }

    public override string ToString() => Name;
}
