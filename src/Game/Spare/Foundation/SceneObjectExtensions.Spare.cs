using System.Numerics;

namespace Tidemark.Game;

public static partial class SceneObjectExtensions
{
    public static void SafeDestroy(this EngineObject? condemned) => World.Current.Destroy(condemned);

    public static T Instantiate<T>(string path, Transform? parent = null) where T : EngineObject =>
        Resources.Copy(Resources.Find<T>(path) ?? throw Resources.Missing<T>(path), parent);

    /// <summary>The copy comes right after the source, under the same parent.</summary>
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

    /// <summary>Sets the layer in which all renderers and canvases on this object and below it are drawn.</summary>
    /// <param name="layer">Higher layers are drawn over lower ones.</param>
    /// <param name="order">Null leaves the orders as they are.</param>
    public static void SetSortingLayerRecursively(this SceneObject? sceneObject, int layer, int? order = null) => sceneObject.DoRecursively(place =>
    {
        if (place.GetComponent<Renderer>() is { } renderer)
            (renderer.SortingLayer, renderer.Order) = (layer, order ?? renderer.Order);
        if (place.GetComponent<Canvas>() is { } canvas)
            (canvas.SortingLayer, canvas.Order) = (layer, order ?? canvas.Order);
    });

    public static void SetActiveStateRecursively(this SceneObject? sceneObject, bool active) => sceneObject.DoRecursively(place => place.SetActive(active));

    /// <summary>Runs an action for an object and for everything below it.</summary>
    public static void DoRecursively(this SceneObject? sceneObject, Action<SceneObject>? action)
    {
        if (!sceneObject.IsAlive() || action is null)
            return;
        action(sceneObject);
        sceneObject.IterateChildren(action, recursive: true);
    }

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
}
