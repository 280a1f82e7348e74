namespace Tidemark.Engine;

/// <summary>Destroys the objects and scenes that were marked for it during a tick.</summary>
internal sealed class Removal(World world)
{
    private readonly List<EngineObject> _condemned = [];
    private readonly List<Scene> _leaving = [];

    public void Condemn(EngineObject? condemned)
    {
        if (condemned is Transform)
            throw new ArgumentException("A transform goes only with its object.", nameof(condemned));
        var place = condemned as SceneObject ?? (condemned as Component)?.SceneObject;
        if (place is { IsTemplate: true })
            throw new InvalidOperationException($"'{place.Path}' is a template that others copy; only copies can be destroyed.");
        if (condemned is { IsDestroyed: false })
            _condemned.Add(condemned);
    }

    public Task Unload(Scene scene)
    {
        if (scene == world.KeptScene)
            throw new ArgumentException("The kept scene stays until the end.", nameof(scene));
        if (!scene.IsLeaving)
        {
            scene.IsLeaving = true;
            _leaving.Add(scene);
        }
        return scene.Left.Task;
    }

    public void RemoveCondemned()
    {
        while (_condemned.Count > 0 || _leaving.Count > 0)
        {
            // By index: both lists may grow on the way.
            for (var i = 0; i < _condemned.Count; i++)
                Remove(_condemned[i]);
            _condemned.Clear();
            for (var i = 0; i < _leaving.Count; i++)
                Remove(_leaving[i]);
            Scene[] left = [.. _leaving];
            _leaving.Clear();
            foreach (var scene in left)
                scene.Left.TrySetResult();
        }
    }

    public void RemoveEverything()
    {
        RemoveCondemned();
        while (world.Scenes.Count > 0)
        {
            foreach (var scene in world.Scenes)
                _ = Unload(scene);
            RemoveCondemned();
        }
        Remove(world.KeptScene);
        RemoveCondemned();
    }

    private void Remove(EngineObject condemned)
    {
        if (condemned.IsDestroyed)
            return;
        if (condemned is SceneObject place)
            Remove([place]);
        else if (condemned is Component component)
            Remove(component);
        else
            condemned.IsDestroyed = true;
    }

    /// <summary>Calls first all <c>OnDisabled</c>, then marks everything as destroyed, then calls all <c>OnDestroyed</c>.</summary>
    private void Remove(ReadOnlySpan<SceneObject> roots)
    {
        foreach (var root in roots)
            root.IsDying = true;
        world.Life.Refresh(roots);
        var going = world.Life.RentList();
        foreach (var root in roots)
            MarkDestroyed(root, going);
        foreach (var component in going)
            SayGoodbye(component);
        foreach (var root in roots)
            root.Transform.Unlink();
        world.Life.Return(going);
    }

    private void Remove(Component component)
    {
        component.State |= ComponentState.Dying;
        component.StopAllRoutines();
        world.Life.Reconcile(component);
        component.IsDestroyed = true;
        world.Index.Remove(component);
        SayGoodbye(component);
        component.SceneObject.Detach(component);
    }

    private void Remove(Scene scene)
    {
        if (!scene.IsLoaded)
            return;
        scene.IsLoaded = false;
        world.Forget(scene);
        // A callback may move an object out of its dying parent to the top of the scene. So the loop goes on until nothing is left.
        while (scene.RootList.Count > 0)
            Remove([.. scene.RootList]);
        world.AnnounceUnloaded(scene);
    }

    private void MarkDestroyed(SceneObject place, List<Component> going)
    {
        place.IsDestroyed = true;
        foreach (var component in place.Components)
        {
            component.IsDestroyed = true;
            world.Index.Remove(component);
            going.Add(component);
        }
        foreach (var child in place.Transform.Children)
            MarkDestroyed(child.SceneObject, going);
    }

    private void SayGoodbye(Component component)
    {
        if (component.Is(ComponentState.Created))
            world.Life.Call(component, Callbacks.Destroyed);
    }
}
