using System.Diagnostics.CodeAnalysis;

namespace Tidemark.Engine;

/// <summary>
/// A named node of a scene with its components. An object without a scene is a <em>template</em>: it can be read and copied, but
/// none of its callbacks ever run.
/// </summary>
public sealed partial class SceneObject : EngineObject
{
    private Component[] _components = new Component[4];
    private int _componentCount;
    private string _name;

    internal SceneObject(string name)
    {
        _name = name;
        Transform = new Transform();
        Attach(Transform);
    }

    [AllowNull]
    public override string Name { get => _name; set => _name = value ?? ""; }

    public Transform Transform { get; }

    /// <summary>The scene in which the object lives; none for a template.</summary>
    public Scene? Scene { get; internal set; }

    public World World => Scene?.World ?? throw new InvalidOperationException($"'{Path}' is a template or destroyed; work on a copy made by World.Instantiate.");
    public bool IsTemplate => Scene is null && !IsDestroyed;

    /// <summary>The number of a layer in <see cref="Layers"/>.</summary>
    public int Layer
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Transform.AnnouncePlace();
        }
    }

    public string Tag { get; set; } = "";

    /// <summary>The object's own switch. A parent may still be switched off.</summary>
    public bool IsActive { get; internal set; } = true;

    /// <summary>Whether the object and all its ancestors are switched on in a loaded scene.</summary>
    public bool IsActiveInHierarchy { get; internal set; }

    /// <summary>Set while the object and all below it are being destroyed, so that they count as switched off.</summary>
    internal bool IsDying { get; set; }

    /// <summary>The names from the root down to this object.</summary>
    public string Path => Transform.Parent is { } parent ? $"{parent.SceneObject.Path}/{_name}" : _name;

    internal ReadOnlySpan<Component> Components => _components.AsSpan(0, _componentCount);

    public void SetActive(bool active)
    {
        if (IsActive == active || IsDestroyed)
            return;
        IsActive = active;
        Scene?.World.Life.Refresh(this);
    }

    /// <summary>Adds a component. On an active object it is created and enabled before this returns.</summary>
    /// <param name="prepare">Sets the component up before its first callback.</param>
    public T AddComponent<T>(Action<T>? prepare = null) where T : Component, new()
    {
        var component = new T();
        Add(component);
        prepare?.Invoke(component);
        Scene?.World.Life.Welcome(component);
        return component;
    }

    public Component AddComponent(Type type)
    {
        var component = (Component)Activator.CreateInstance(type)!;
        Add(component);
        Scene?.World.Life.Welcome(component);
        return component;
    }

    /// <summary>Puts the component on the object without any callback.</summary>
    internal void Attach(Component component)
    {
        if (_componentCount == _components.Length)
            Array.Resize(ref _components, _componentCount * 2);
        _components[_componentCount++] = component;
        component.Owner = this;
    }

    internal void Detach(Component component)
    {
        var at = Components.IndexOf(component);
        if (at < 0)
            return;
        _componentCount--;
        Array.Copy(_components, at + 1, _components, at, _componentCount - at);
        _components[_componentCount] = null!;
    }

    private void Add(Component component)
    {
        if (component is Transform)
            throw new InvalidOperationException("An object has exactly one transform.");
        ObjectDisposedException.ThrowIf(IsDestroyed, this);
        Attach(component);
    }
}
