using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Reads the lower-case keys of an object in a scene or prefab, such as <c>position</c> and <c>layer</c>.</summary>
internal sealed class ObjectProperties(ContentLoader loader, ContentFile file, ValueReader values)
{
    private static readonly string[] Names = ["active", "at", "layer", "position", "prefab", "remove", "rotation", "scale", "tag"];

    /// <summary>Objects whose place is written with x and z only.</summary>
    private readonly HashSet<Transform> _onGround = [];

    public void Set(SceneObject target, ContentEntry entry)
    {
        var value = entry.Value;
        switch (entry.Key)
        {
            case "position":
                SetPosition(target, value);
                break;
            case "rotation":
                if (values.TryRead(value, out Quaternion rotation))
                    target.Transform.LocalRotation = rotation;
                break;
            case "scale":
                if (values.TryRead(value, out Vector3 scale))
                    target.Transform.LocalScale = scale;
                break;
            case "active":
                if (values.TryRead(value, out bool active))
                    target.IsActive = active;
                break;
            case "tag":
                if (values.TryRead(value, out string? tag))
                    target.Tag = tag ?? "";
                break;
            case "layer":
                SetLayer(target, value);
                break;
            case "remove":
                foreach (var item in value.Items ?? [value])
                    Remove(target, item);
                break;
            case "at" or "prefab":
                file.Report(entry.Place, $"'{entry.Key}' can only make new objects; '{target.Name}' is there already.");
                break;
            default:
                file.Report(entry.Place, $"An object has no property '{entry.Key}'.{Suggestion.For(entry.Key, [.. Names, .. loader.Types.Components.Names])}");
                break;
        }
    }

    /// <summary>In a scene, two numbers are x and z of a place on the ground.</summary>
    public void SetPosition(SceneObject target, ContentNode node)
    {
        _onGround.Remove(target.Transform);
        if (file.Kind == ContentKind.Scene && node.Text is { } text && text.Contains(' ') && PlainValue.Parse(typeof(Vector2), text) is Vector2 flat)
        {
            target.Transform.LocalPosition = new Vector3(flat.X, 0, flat.Y);
            _onGround.Add(target.Transform);
        }
        else if (values.TryRead(node, out Vector3 position))
        {
            target.Transform.LocalPosition = position;
        }
    }

    /// <summary>Puts objects whose place has two numbers on the scene's ground.</summary>
    public void Settle(SceneObject scene)
    {
        if (_onGround.Count > 0 && scene.GetComponentInChildren<IGround>(includeInactive: true) is { } ground)
            Settle(scene.Transform, ground);
    }

    private void Settle(Transform place, IGround ground)
    {
        if (_onGround.Contains(place))
        {
            var (x, z) = (place.Position.X, place.Position.Z);
            place.Position = new Vector3(x, ground.HeightAt(x, z), z);
        }
        foreach (var child in place.Children)
            Settle(child, ground);
    }

    private void SetLayer(SceneObject target, ContentNode node)
    {
        if (Layers.IndexOf(node.Text ?? "") is var layer and >= 0)
            target.Layer = layer;
        else
            file.Report(node.Place, $"There is no layer '{node.Text}'.{Suggestion.For(node.Text, Layers.Names)}");
    }

    private void Remove(SceneObject target, ContentNode item)
    {
        var name = item.Text ?? "";
        if (name.StartsWith('/') && target.Find(name) is { } child && child != target && TreePaths.IsBelow(child, target))
        {
            child.Transform.Unlink();
            MarkRemoved(child);
            return;
        }
        foreach (var component in target.Components)
        {
            if (component.GetType().Name != name || component is Transform)
                continue;
            target.Detach(component);
            component.IsDestroyed = true;
            return;
        }
        string[] known = [.. TreePaths.Below(target).Select(path => "/" + path), .. TreePaths.ComponentNames(target)];
        file.Report(item.Place, $"'{target.Name}' has no '{name}' to remove.{Suggestion.For(name, known)}");
    }

    /// <summary>Marks an object as destroyed, so that references to it are left empty when the scene or prefab is copied.</summary>
    private static void MarkRemoved(SceneObject removed)
    {
        removed.IsDestroyed = true;
        foreach (var component in removed.Components)
            component.IsDestroyed = true;
        foreach (var child in removed.Transform.Children)
            MarkRemoved(child.SceneObject);
    }
}
