using System.Diagnostics.CodeAnalysis;

namespace Tidemark.Engine;

public sealed partial class SceneObject
{
    /// <summary>The first component of the type, which may be a base class or an interface.</summary>
    public T? GetComponent<T>() where T : class
    {
        foreach (var component in Components)
        {
            if (component is T found)
                return found;
        }
        return null;
    }

    public bool TryGetComponent<T>([NotNullWhen(true)] out T? component) where T : class => (component = GetComponent<T>()) is not null;

    /// <summary>Appends the components of the type to the list.</summary>
    public void GetComponents<T>(List<T> results) where T : class
    {
        foreach (var component in Components)
        {
            if (component is T found)
                results.Add(found);
        }
    }

    /// <summary>The first component of the type on this object or below it, parents before children.</summary>
    public T? GetComponentInChildren<T>(bool includeInactive = false) where T : class
    {
        if (!IsActive && !includeInactive)
            return null;
        if (GetComponent<T>() is { } own)
            return own;
        foreach (var child in Transform.Children)
        {
            if (child.SceneObject.GetComponentInChildren<T>(includeInactive) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>Appends the components of the type on this object and below it.</summary>
    public void GetComponentsInChildren<T>(List<T> results, bool includeInactive = false) where T : class
    {
        if (!IsActive && !includeInactive)
            return;
        GetComponents(results);
        foreach (var child in Transform.Children)
            child.SceneObject.GetComponentsInChildren(results, includeInactive);
    }

    public List<T> GetComponentsInChildren<T>(bool includeInactive = false) where T : class
    {
        var results = new List<T>();
        GetComponentsInChildren(results, includeInactive);
        return results;
    }

    /// <summary>The component of the type on this object, or else on the nearest ancestor that has one.</summary>
    public T? GetComponentInParent<T>(bool includeInactive = false) where T : class
    {
        for (var level = Transform; level is not null; level = level.Parent)
        {
            if ((level.SceneObject.IsActive || includeInactive) && level.SceneObject.GetComponent<T>() is { } found)
                return found;
        }
        return null;
    }

    /// <summary>The object at a path such as <c>Gate/Arrow</c> or <c>../Door</c>, or none.</summary>
    public SceneObject? Find(string path)
    {
        var place = this;
        foreach (var step in path.AsSpan().Split('/'))
        {
            var name = path.AsSpan(step);
            if (name is "" or ".")
                continue;
            place = name is ".." ? place.Transform.Parent?.SceneObject : place.FindChild(name);
            if (place is null)
                return null;
        }
        return place;
    }

    internal SceneObject? FindChild(ReadOnlySpan<char> name)
    {
        foreach (var child in Transform.Children)
        {
            if (name.SequenceEqual(child.SceneObject._name))
                return child.SceneObject;
        }
        return null;
    }
}
