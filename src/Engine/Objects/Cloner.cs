namespace Tidemark.Engine;

/// <summary>Copies trees of scene objects. Values are copied after all objects and components, so that references inside the original become references inside the copy.</summary>
internal static class Cloner
{
    [ThreadStatic]
    private static Stack<List<Component>>? _spareLists;

    /// <summary>
    /// Copies the component's whole object and returns the copy of the component. The copy is outside every scene; none of its callbacks
    /// have run.
    /// </summary>
    public static T Clone<T>(T original) where T : Component
    {
        ObjectDisposedException.ThrowIf(original.IsDestroyed, original);
        _spareLists ??= new Stack<List<Component>>();
        var sources = _spareLists.TryPop(out var spare) ? spare : [];
        try
        {
            CopyShape(original.SceneObject, sources);
            foreach (var source in sources)
            {
                source.PrepareCopy();
                source.Kind.Authored.Copy(source, source.Twin!);
            }
            return (T)original.Twin!;
        }
        finally
        {
            foreach (var source in sources)
            {
                source.Twin = null;
                source.SceneObject.Twin = null;
            }
            sources.Clear();
            _spareLists.Push(sources);
        }
    }

    private static SceneObject CopyShape(SceneObject source, List<Component> sources)
    {
        var copy = new SceneObject(source.Name) { Layer = source.Layer, Tag = source.Tag, IsActive = source.IsActive };
        copy.Transform.CopyPlacement(source.Transform);
        source.Twin = copy;
        foreach (var component in source.Components)
        {
            sources.Add(component);
            if (component is Transform)
            {
                component.Twin = copy.Transform;
                continue;
            }
            var twin = (Component)Activator.CreateInstance(component.GetType())!;
            twin.Enabled = component.Enabled;
            copy.Attach(twin);
            component.Twin = twin;
        }
        foreach (var child in source.Transform.Children)
            CopyShape(child.SceneObject, sources).Transform.Link(copy.Transform);
        return copy;
    }
}
