using System.Numerics;
using System.Runtime.InteropServices;

namespace Tidemark.Engine;

public sealed partial class Transform
{
    private List<Transform>? _children;

    public Transform? Parent { get; private set; }
    public Transform Root => Parent?.Root ?? this;
    public ReadOnlySpan<Transform> Children => CollectionsMarshal.AsSpan(_children);
    public int ChildCount => _children?.Count ?? 0;

    /// <summary>The place among the parent's children, or among the roots of the scene.</summary>
    public int SiblingIndex
    {
        get => Parent is not null ? Parent._children!.IndexOf(this) : Owner?.Scene?.RootList.IndexOf(SceneObject) ?? 0;
        set
        {
            if (Parent is not null)
            {
                Reorder(Parent._children!, this, value);
                Parent.SiblingsVersion++;
            }
            else if (Owner?.Scene is { } scene)
            {
                Reorder(scene.RootList, SceneObject, value);
            }
        }
    }

    /// <summary>A number that rises when children come, go or change their order.</summary>
    public int SiblingsVersion { get; private set; }

    public Transform GetChild(int index) => Children[index];

    /// <summary>Puts the object under another one, or at the top of its scene.</summary>
    /// <param name="keepWorldPlacement">Whether the object stays where it is in the world. If not, it keeps its placement relative to its parent.</param>
    public void SetParent(Transform? parent, bool keepWorldPlacement = true)
    {
        if (parent == Parent)
            return;
        ObjectDisposedException.ThrowIf(IsDestroyed, this);
        ObjectDisposedException.ThrowIf(parent is { IsDestroyed: true }, this);
        for (var level = parent; level is not null; level = level.Parent)
        {
            if (level == this)
                throw new InvalidOperationException($"'{SceneObject.Path}' cannot stand below itself.");
        }
        if (parent is not null && parent.SceneObject.IsTemplate != SceneObject.IsTemplate)
            throw new InvalidOperationException($"'{SceneObject.Path}' and '{parent.SceneObject.Path}': a template and a living object cannot share a tree.");

        var (position, rotation, scale) = (Position, Rotation, Scale);
        Unlink();
        Link(parent);
        if (keepWorldPlacement)
        {
            Position = position;
            Rotation = rotation;
            var outer = parent?.Scale ?? Vector3.One;
            LocalScale = new Vector3(Divide(scale.X, outer.X), Divide(scale.Y, outer.Y), Divide(scale.Z, outer.Z));
        }
        if (SceneObject.TryGetComponent<Box>(out var box))
            box.ChangeParent(keepWorldPlacement);
        if (SceneObject.Scene is { } scene)
            scene.World.Life.TakeAlong(SceneObject, parent?.SceneObject.Scene ?? scene);

        static float Divide(float value, float by) => by == 0 ? 1 : value / by;
    }

    /// <summary>Adds the object to its parent's children, or to the roots of its scene.</summary>
    internal void Link(Transform? parent)
    {
        Parent = parent;
        if (parent is not null)
        {
            (parent._children ??= []).Add(this);
            parent.SiblingsVersion++;
        }
        else
        {
            SceneObject.Scene?.RootList.Add(SceneObject);
        }
        MarkMoved();
    }

    internal void Unlink()
    {
        if (Parent is not null)
        {
            Parent._children!.Remove(this);
            Parent.SiblingsVersion++;
        }
        else
        {
            SceneObject.Scene?.RootList.Remove(SceneObject);
        }
        Parent = null;
        _joint = null;
    }

    /// <summary>Lets go of all children, so that they can become the roots of a scene.</summary>
    internal Transform[] ReleaseChildren()
    {
        Transform[] released = [.. Children];
        _children = null;
        foreach (var child in released)
            child.Parent = null;
        return released;
    }

    internal void CopyPlacement(Transform from)
    {
        (_localPosition, _localRotation, _localScale) = (from._localPosition, from._localRotation, from._localScale);
        _isStale = true;
        if (from.ChildCount > 0)
            _children = new List<Transform>(from.ChildCount);
    }

    private static void Reorder<T>(List<T> list, T item, int to)
    {
        list.Remove(item);
        list.Insert(Math.Clamp(to, 0, list.Count), item);
    }
}
