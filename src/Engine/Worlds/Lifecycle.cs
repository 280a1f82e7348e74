namespace Tidemark.Engine;

/// <summary>
/// Calls the callbacks of components that are created, started, switched on or switched off. A callback may switch components itself, so each
/// step checks the present state first.
/// </summary>
internal sealed class Lifecycle(World world)
{
    private readonly Queue<Component> _toStart = new();
    private readonly Stack<List<Component>> _spareLists = new();

    public StepList PhysicsSteps { get; } = new(0, Callbacks.PhysicsStep);
    public StepList Updates { get; } = new(1, Callbacks.Update);
    public StepList LateUpdates { get; } = new(2, Callbacks.LateUpdate);

    /// <summary>Puts a new object and its children into a scene, without callbacks.</summary>
    public void Enter(SceneObject newcomer, Scene scene)
    {
        newcomer.Scene = scene;
        foreach (var component in newcomer.Components)
            world.Index.Add(component);
        foreach (var child in newcomer.Transform.Children)
            Enter(child.SceneObject, scene);
    }

    public static void SetScene(SceneObject moved, Scene scene)
    {
        moved.Scene = scene;
        foreach (var child in moved.Transform.Children)
            SetScene(child.SceneObject, scene);
    }

    /// <summary>Brings the scene of an object, and the state of its components, in line with its new parent.</summary>
    public void TakeAlong(SceneObject moved, Scene scene)
    {
        if (moved.Scene != scene)
            SetScene(moved, scene);
        Refresh(moved);
    }

    /// <summary>Takes in a component that was just added to an object.</summary>
    public void Welcome(Component component)
    {
        world.Index.Add(component);
        Create(component);
        Reconcile(component);
    }

    /// <summary>Creates, enables and disables components when their objects become active or inactive.</summary>
    public void Refresh(params ReadOnlySpan<SceneObject> roots)
    {
        var changed = RentList();
        foreach (var root in roots)
            FindChanged(root, root.Transform.Parent?.SceneObject.IsActiveInHierarchy ?? true, changed);
        foreach (var component in changed)
        {
            if (!component.SceneObject.IsActiveInHierarchy)
                component.StopAllRoutines();
        }
        foreach (var component in changed)
            Create(component);
        foreach (var component in changed)
            Reconcile(component);
        Return(changed);
    }

    /// <summary>A component is on while it is enabled and its object is active. If that has changed, this calls its OnEnabled or OnDisabled.</summary>
    public void Reconcile(Component component)
    {
        var isOn = component.Enabled && component.Is(ComponentState.Created) && !component.Is(ComponentState.Dying) && component.SceneObject.IsActiveInHierarchy;
        if (isOn == component.IsActiveAndEnabled)
            return;
        component.State ^= ComponentState.On;
        if (!isOn)
            LeaveSteps(component);
        else if (component.Is(ComponentState.Started))
            JoinSteps(component);
        else if (component.Kind.Has(Callbacks.Stepped))
            _toStart.Enqueue(component);
        Call(component, isOn ? Callbacks.Enabled : Callbacks.Disabled);
    }

    public void StartNewcomers()
    {
        while (_toStart.TryDequeue(out var component))
        {
            if (!component.IsActiveAndEnabled || component.Is(ComponentState.Started))
                continue;
            component.State |= ComponentState.Started;
            Call(component, Callbacks.Started);
            if (component.IsActiveAndEnabled)
                JoinSteps(component);
        }
    }

    /// <summary>Calls one callback, and reports an exception that leaves it.</summary>
    public void Call(Component component, Callbacks callback, bool value = false)
    {
        try
        {
            switch (callback)
            {
                case Callbacks.Created:
                    component.OnCreated();
                    break;
                case Callbacks.Enabled:
                    component.OnEnabled();
                    break;
                case Callbacks.Started:
                    component.OnStarted();
                    break;
                case Callbacks.Disabled:
                    component.OnDisabled();
                    break;
                case Callbacks.Destroyed:
                    component.OnDestroyed();
                    break;
                case Callbacks.ApplicationPause:
                    component.OnApplicationPause(value);
                    break;
                case Callbacks.ApplicationFocus:
                    component.OnApplicationFocus(value);
                    break;
                case Callbacks.ApplicationQuit:
                    component.OnApplicationQuit();
                    break;
            }
        }
        catch (Exception error)
        {
            world.Report(error, component);
        }
    }

    public List<Component> RentList() => _spareLists.TryPop(out var spare) ? spare : [];

    public void Return(List<Component> list)
    {
        list.Clear();
        _spareLists.Push(list);
    }

    private static void FindChanged(SceneObject place, bool isParentActive, List<Component> changed)
    {
        var isActive = isParentActive && place.IsActive && !place.IsDying;
        if (isActive == place.IsActiveInHierarchy)
            return;
        place.IsActiveInHierarchy = isActive;
        foreach (var component in place.Components)
            changed.Add(component);
        foreach (var child in place.Transform.Children)
            FindChanged(child.SceneObject, isActive, changed);
    }

    private void Create(Component component)
    {
        if (component.Is(ComponentState.Created) || component.IsDestroyed || !component.SceneObject.IsActiveInHierarchy)
            return;
        component.State |= ComponentState.Created;
        Call(component, Callbacks.Created);
    }

    private void JoinSteps(Component component)
    {
        PhysicsSteps.Add(component);
        Updates.Add(component);
        LateUpdates.Add(component);
    }

    private void LeaveSteps(Component component)
    {
        PhysicsSteps.Remove(component);
        Updates.Remove(component);
        LateUpdates.Remove(component);
    }
}
