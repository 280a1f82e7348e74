namespace Tidemark.Engine;

/// <summary>Finds the paths of objects, as content files write them.</summary>
internal static class TreePaths
{
    /// <summary>The paths of everything below an object, such as <c>Body/Tree</c>.</summary>
    public static IEnumerable<string> Below(SceneObject place)
    {
        foreach (var child in ChildrenOf(place))
        {
            yield return child.Name;
            foreach (var path in Below(child))
                yield return $"{child.Name}/{path}";
        }
    }

    public static IEnumerable<string> ChildNames(SceneObject place) => ChildrenOf(place).Select(child => child.Name);

    public static IEnumerable<string> ComponentNames(SceneObject place) =>
        place.Components.ToArray().Where(component => component is not Transform).Select(component => component.GetType().Name);

    public static bool IsBelow(SceneObject place, SceneObject top)
    {
        for (var level = place.Transform; level is not null; level = level.Parent)
        {
            if (level == top.Transform)
                return true;
        }
        return false;
    }

    /// <summary>" Did you mean '/x'?" with a space before it, or nothing.</summary>
    public static string Suggest(SceneObject place, string name)
    {
        var nearby = Suggestion.For(name, ChildNames(place), "/");
        return nearby.Length > 0 || Below(place).FirstOrDefault(path => path.EndsWith("/" + name, StringComparison.Ordinal)) is not { } deeper
            ? nearby
            : $" Did you mean '/{deeper}'?";
    }

    private static IEnumerable<SceneObject> ChildrenOf(SceneObject place) => place.Transform.Children.ToArray().Select(child => child.SceneObject);
}
