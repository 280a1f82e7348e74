namespace Tidemark.Engine;

/// <summary>Finds the objects and components that a file refers to by path, and prefabs by name.</summary>
internal sealed class ReferenceReader(ContentLoader loader, ContentFile file)
{
    private const string Everything = "/*";

    /// <summary>The object that holds all others of the file. A path calls it <c>~</c>. Null in files without objects.</summary>
    public SceneObject? Top { get; set; }

    /// <summary>Whether the text ends in <c>/*</c>, and so names everything below an object.</summary>
    public static bool MeansAll(string? text) => text is not null && text.EndsWith(Everything, StringComparison.Ordinal);

    /// <summary>The object that the text names, or its component of the given type; null when a mistake was reported.</summary>
    public object? Find(Type type, string text, ContentPlace place, SceneObject? owner)
    {
        var cut = text.IndexOf(':');
        var (path, className) = cut < 0 ? (text, null) : (text[..cut], text[(cut + 1)..]);
        var target = path.Contains('/') || path is "." or ".." or "~" ? Walk(path, place, owner) : FindPrefab(path, place, owner);
        if (target is null || type == typeof(SceneObject))
            return target;
        foreach (var component in target.Components)
        {
            if (Fits(component, type) && (className is null || component.GetType().Name == className))
                return component;
        }
        string[] present = [.. TreePaths.ComponentNames(target)];
        return Fail(place, $"'{path}' has no {className ?? type.Name}; it has {(present.Length == 0 ? "no components" : string.Join(", ", present))}.");
    }

    /// <summary>Adds everything of the type below an object, such as <c>/Chips/*</c>.</summary>
    /// <returns>False when a mistake was reported.</returns>
    public bool FindAll(Type type, string text, ContentPlace place, SceneObject? owner, List<object?> found)
    {
        var path = text[..^Everything.Length];
        if ((path == "~" ? Top : path.Length == 0 ? owner : Walk(path, place, owner)) is not { } above)
            return Top is null && Fail(place, "Only scenes and prefabs have paths; here only a prefab can be named.") is not null;
        var before = found.Count;
        AddBelow(above, type, found);
        return found.Count > before || Fail(place, $"There is no {type.Name} below '{above.Name}'.") is not null;
    }

    private static void AddBelow(SceneObject above, Type type, List<object?> found)
    {
        foreach (var child in above.Transform.Children)
        {
            if (type == typeof(SceneObject))
                found.Add(child.SceneObject);
            foreach (var component in child.SceneObject.Components)
            {
                if (Fits(component, type))
                    found.Add(component);
            }
            AddBelow(child.SceneObject, type, found);
        }
    }

    /// <summary>Whether a component fits the type. A transform fits only the type Transform itself, since every object has one.</summary>
    private static bool Fits(Component component, Type type) => type.IsInstanceOfType(component) && (component is not Transform || type == typeof(Transform));

    private SceneObject? FindPrefab(string name, ContentPlace place, SceneObject? owner)
    {
        if (loader.Find(ContentKind.Prefab, name) is not { } prefab)
        {
            return Fail(place, $"There is no prefab '{name}'." + (owner?.FindChild(name) is not null
                ? $" Did you mean the child '/{name}'?"
                : Suggestion.For(name, loader.Names(ContentKind.Prefab))));
        }
        if (prefab == file)
            return Fail(place, $"Prefab '{name}' cannot name itself; '~' is its top.");
        if (prefab.Result is not SceneObject template)
            return Fail(place, $"Prefab '{name}' would contain itself, or refers to a prefab that contains it.");
        file.Uses.Add(prefab);
        file.Copies.Add(prefab);
        return template;
    }

    private SceneObject? Walk(string path, ContentPlace place, SceneObject? owner)
    {
        if (Top is null || owner is null)
            return Fail(place, "Only scenes and prefabs have paths; here only a prefab can be named.");
        var here = path.StartsWith('~') ? Top : owner;
        foreach (var step in path.TrimStart('~').Split('/'))
        {
            if (step is "" or ".")
                continue;
            var next = step == ".." ? here.Transform.Parent?.SceneObject : here.FindChild(step);
            if (next is null)
                return Fail(place, step == ".." ? NothingAbove(here) : $"'{here.Name}' has no child '{step}'.{TreePaths.Suggest(here, step)}");
            here = next;
        }
        // No path may name the top of a scene, as the game has no such object.
        return here == Top && file.Kind == ContentKind.Scene ? Fail(place, NothingAbove(owner)) : here;

        static string NothingAbove(SceneObject here) => $"'{here.Name}' has nothing above it in this file.";
    }

    private SceneObject? Fail(ContentPlace place, string message)
    {
        file.Report(place, message);
        return null;
    }
}
