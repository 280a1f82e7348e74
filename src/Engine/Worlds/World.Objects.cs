using System.Numerics;

namespace Tidemark.Engine;

public sealed partial class World
{
    private readonly ComponentIndex _index = new();

    internal ComponentIndex Index => _index;

    /// <summary>Makes an object under the parent, or at the top of the active scene.</summary>
    public SceneObject CreateObject(string name, Transform? parent = null)
    {
        var created = new SceneObject(name) { Layer = parent?.SceneObject.Layer ?? 0 };
        if (parent?.SceneObject.GetComponent<Box>() is not null)
            created.Attach(new Box());
        Place(created, parent);
        return created;
    }

    /// <summary>Copies an object with all below it. The copy keeps its local placement under the new parent.</summary>
    public SceneObject Instantiate(SceneObject original, Transform? parent = null)
    {
        var copy = Content.Copy(original.Transform).SceneObject;
        Place(copy, parent);
        return copy;
    }

    /// <summary>Copies the component's whole object and returns the copy of the component.</summary>
    public T Instantiate<T>(T original, Transform? parent = null) where T : Component
    {
        var twin = Content.Copy(original);
        Place(twin.SceneObject, parent);
        return twin;
    }

    /// <summary>As <see cref="Instantiate{T}(T, Transform?)"/>, but the copy stands at a place in the world before its first callback.</summary>
    public T Instantiate<T>(T original, Vector3 position, Quaternion rotation, Transform? parent = null) where T : Component
    {
        var twin = Content.Copy(original);
        twin.Transform.LocalPosition = parent?.InverseTransformPoint(position) ?? position;
        twin.GetComponent<Box>()?.StandFree();
        twin.Transform.LocalRotation = parent is null ? rotation : Quaternion.Conjugate(parent.Rotation) * rotation;
        Place(twin.SceneObject, parent);
        return twin;
    }

    /// <summary>Destroys an object with all below it, or one component, at the end of this tick.</summary>
    public void Destroy(EngineObject? condemned) => Removal.Condemn(condemned);

    /// <summary>The oldest component of a class, base class or interface in the loaded scenes.</summary>
    public T? Find<T>(bool includeInactive = false) where T : class => _index.First<T>(includeInactive);

    /// <summary>Appends all components of the type, oldest first.</summary>
    public void FindAll<T>(List<T> results, bool includeInactive = false) where T : class => _index.All(results, includeInactive);

    public List<T> FindAll<T>(bool includeInactive = false) where T : class
    {
        var results = new List<T>();
        _index.All(results, includeInactive);
        return results;
    }

    private void Place(SceneObject newcomer, Transform? parent)
    {
        ObjectDisposedException.ThrowIf(parent is { IsDestroyed: true }, newcomer);
        if (parent is { SceneObject.IsTemplate: true })
            throw new InvalidOperationException($"'{parent.SceneObject.Path}' is a template; nothing can be put under it.");
        Life.Enter(newcomer, parent?.SceneObject.Scene ?? _activeScene);
        newcomer.Transform.Link(parent);
        Life.Refresh(newcomer);
    }
}
