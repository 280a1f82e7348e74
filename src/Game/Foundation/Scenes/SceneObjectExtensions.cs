namespace Tidemark.Game;

/// <summary>Frequent operations on scene objects.</summary>
public static partial class SceneObjectExtensions
{
    /// <summary>The object's component of a type. It is added if there is none.</summary>
    public static T GetRequiredComponent<T>(this SceneObject sceneObject) where T : Component, new() =>
        sceneObject.GetComponent<T>() ?? sceneObject.AddComponent<T>();

    /// <summary>A component of the scene, if possible an active one.</summary>
    public static T? GetRootComponent<T>(this Scene scene) where T : class =>
        scene.IsLoaded ? scene.GetComponent<T>() ?? scene.GetComponent<T>(includeInactive: true) : null;

    public static void SetLayerRecursively(this SceneObject? sceneObject, int layer)
    {
        if (!sceneObject.IsAlive())
            return;
        sceneObject.Layer = layer;
        foreach (var child in sceneObject.Transform.Children)
            child.SceneObject.SetLayerRecursively(layer);
    }

    /// <summary>Runs an action after some seconds of play, unless the component's object is switched off before.</summary>
    public static Routine? Delayed(this Component component, Action? action, float seconds)
    {
        if (action is not null && seconds > 0)
            return component.StartRoutine(Wait());
        action?.Invoke();
        return null;

        IEnumerator<Wait> Wait()
        {
            yield return Engine.Wait.Seconds(seconds);
            action();
        }
    }

    /// <summary>Runs an action a number of ticks later, unless the component's object is switched off before.</summary>
    public static Routine? DelayedFrames(this Component component, Action? action, int frames)
    {
        if (action is not null && frames > 0)
            return component.StartRoutine(Wait());
        action?.Invoke();
        return null;

        IEnumerator<Wait> Wait()
        {
            for (var left = frames; left > 0; left--)
                yield return Engine.Wait.Frame;
            action();
        }
    }

    /// <summary>Stops a routine and clears its variable.</summary>
    public static bool TryKillRoutine(this Component? component, ref Routine? routine)
    {
        if (routine is null || !component.IsAlive())
            return false;
        component.StopRoutine(routine);
        routine = null;
        return true;
    }
}
