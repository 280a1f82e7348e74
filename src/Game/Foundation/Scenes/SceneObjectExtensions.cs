using System.Numerics;

namespace Tidemark.Game;

/// <summary>What components do all the time with objects, their trees and with waiting.</summary>
public static class SceneObjectExtensions
{
    /// <summary>The object's component of the type, added when it has none.</summary>
    public static T GetRequiredComponent<T>(this SceneObject sceneObject) where T : Component, new() =>
        sceneObject.GetComponent<T>() ?? sceneObject.AddComponent<T>();

    /// <summary>A component of the scene, an active one if there is any.</summary>
    public static T? GetRootComponent<T>(this Scene scene) where T : class =>
        scene.IsLoaded ? scene.GetComponent<T>() ?? scene.GetComponent<T>(includeInactive: true) : null;

    public static void SafeDestroy(this EngineObject? condemned) => World.Current.Destroy(condemned);

    /// <summary>Copies a prefab by its name.</summary>
    public static T Instantiate<T>(string path, Transform? parent = null) where T : EngineObject =>
        Resources.Copy(Resources.Find<T>(path) ?? throw Resources.Missing<T>(path), parent);

    /// <summary>A copy right behind the object, under the same parent.</summary>
    public static SceneObject Duplicate(this SceneObject source)
    {
        var copy = source.World.Instantiate(source, source.Transform.Parent);
        copy.Transform.SiblingIndex = source.Transform.SiblingIndex + 1;
        return copy;
    }

    /// <inheritdoc cref="Duplicate(SceneObject)"/>
    public static T Duplicate<T>(this T source) where T : Component
    {
        var copy = source.World.Instantiate(source, source.Transform.Parent);
        copy.Transform.SiblingIndex = source.Transform.SiblingIndex + 1;
        return copy;
    }

    /// <summary>Back to the parent's place, unturned and unscaled.</summary>
    public static void Reset(this Transform transform, float z = 0)
    {
        transform.LocalPosition = new Vector3(0, 0, z);
        transform.LocalScale = Vector3.One;
        transform.LocalRotation = Quaternion.Identity;
    }

    public static void RotateAround(this Transform transform, Vector3 pivot, Quaternion rotation)
    {
        transform.Position = pivot + Vector3.Transform(transform.Position - pivot, rotation);
        transform.Rotation = rotation * transform.Rotation;
    }

    public static void SetLayerRecursively(this SceneObject? sceneObject, int layer)
    {
        if (!sceneObject.IsAlive())
            return;
        sceneObject.Layer = layer;
        foreach (var child in sceneObject.Transform.Children)
            child.SceneObject.SetLayerRecursively(layer);
    }

    /// <summary>Lets all renderers and canvases here and below be drawn in a layer.</summary>
    /// <param name="sceneObject">Nothing happens without one.</param>
    /// <param name="layer">Higher ones are drawn over lower ones.</param>
    /// <param name="order">The order in that layer; each keeps its own without one.</param>
    public static void SetSortingLayerRecursively(this SceneObject? sceneObject, int layer, int? order = null) => sceneObject.DoRecursively(place =>
    {
        if (place.GetComponent<Renderer>() is { } renderer)
            (renderer.SortingLayer, renderer.Order) = (layer, order ?? renderer.Order);
        if (place.GetComponent<Canvas>() is { } canvas)
            (canvas.SortingLayer, canvas.Order) = (layer, order ?? canvas.Order);
    });

    public static void SetActiveStateRecursively(this SceneObject? sceneObject, bool active) => sceneObject.DoRecursively(place => place.SetActive(active));

    /// <summary>Calls the action for the object, then for everything below it.</summary>
    public static void DoRecursively(this SceneObject? sceneObject, Action<SceneObject>? action)
    {
        if (!sceneObject.IsAlive() || action is null)
            return;
        action(sceneObject);
        sceneObject.IterateChildren(action, recursive: true);
    }

    /// <summary>Calls the action for each child in order, and for all below a child before the next one.</summary>
    public static void IterateChildren(this SceneObject parent, Action<SceneObject>? action, bool recursive = false)
    {
        // The action may move or add children.
        foreach (var child in parent.Transform.Children.ToArray())
        {
            action?.Invoke(child.SceneObject);
            if (recursive)
                child.SceneObject.IterateChildren(action, recursive);
        }
    }

    /// <summary>Calls the action after so many seconds of the game, unless the component's object goes off before; at once without a delay.</summary>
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

    /// <summary>Calls the action in the frame with that number after this one, unless the component's object goes off before.</summary>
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

    /// <summary>Stops the routine and forgets it; false when there was none.</summary>
    public static bool TryKillRoutine(this Component? component, ref Routine? routine)
    {
        if (routine is null || !component.IsAlive())
            return false;
        component.StopRoutine(routine);
        routine = null;
        return true;
    }
}
