using System.Numerics;

namespace Tidemark.Game;

/// <summary>Copies the visible parts of a building.</summary>
internal sealed class SilhouetteShape(Material material)
{
    private const string ExcludedTag = "NoSilhouette";

    public void Copy(SceneObject building, Transform parent)
    {
        if (!TryCopy(building, parent, null, out var copy))
            return;
        copy.Position = building.Transform.Position;
        copy.Rotation = building.Transform.Rotation;
        copy.LocalScale = building.Transform.Scale / parent.Scale;
    }

    /// <summary>False if there was nothing to copy.</summary>
    private bool TryCopy(SceneObject source, Transform parent, IBuildingStages? stages, out Transform copy)
    {
        copy = parent;
        if (IsExcluded(source) || stages?.IsSeenWhenBuilt(source) == false)
            return false;
        stages = source.GetComponent<IBuildingStages>() ?? stages;

        copy = parent.World.CreateObject(source.Name, parent).Transform;
        copy.LocalPosition = source.Transform.LocalPosition;
        copy.LocalRotation = source.Transform.LocalRotation;
        copy.LocalScale = source.Transform.LocalScale;
        var isSeen = CopyModel(source, copy.SceneObject);
        if (FindTiles(source.Name) is { } tiles && source.Transform.ChildCount > 0)
            isSeen |= CopyTiles(source.Transform.GetChild(0).SceneObject, copy, stages, tiles);
        else
            isSeen |= CopyChildren(source, copy, stages);
        if (!isSeen)
            parent.World.Destroy(copy.SceneObject);
        return isSeen;
    }

    /// <summary>Whether an object is left out: a person, an animal, a canvas such as a price card, or whatever has the tag.</summary>
    private static bool IsExcluded(SceneObject source) =>
        source.Tag == ExcludedTag || source.GetComponent<NavAgent>() is not null || source.GetComponent<Canvas>() is not null;

    private bool CopyChildren(SceneObject source, Transform copy, IBuildingStages? stages)
    {
        var isSeen = false;
        foreach (var child in source.Transform.Children)
            isSeen |= TryCopy(child.SceneObject, copy, stages, out _);
        return isSeen;
    }

    /// <summary>Copies one tile, stretched over the area of all tiles: enough for a shape.</summary>
    private bool CopyTiles(SceneObject tile, Transform copy, IBuildingStages? stages, Vector3 tiles)
    {
        if (!TryCopy(tile, copy, stages, out var stretched))
            return false;
        stretched.LocalPosition = Vector3.Zero;
        stretched.LocalScale = tiles;
        return true;
    }

    private bool CopyModel(SceneObject source, SceneObject copy)
    {
        if (source.GetComponent<Model>() is not { Mesh: { } mesh } model)
            return false;
        copy.AddComponent<Model>(seen =>
        {
            seen.Shape = model.Shape;
            foreach (var _ in mesh.Slots)
                seen.Materials.Add(material);
        });
        return true;
    }

    /// <summary>Reads the size from a name such as "Tiles_2x3"; null for a single tile, or another name.</summary>
    private static Vector3? FindTiles(string name)
    {
        for (var i = 1; i < name.Length - 1; i++)
        {
            if (name[i] is 'x' or 'X' && char.IsAsciiDigit(name[i - 1]) && char.IsAsciiDigit(name[i + 1]))
                return (name[i - 1], name[i + 1]) is ('1', '1') ? null : new Vector3(name[i - 1] - '0', 1, name[i + 1] - '0');
        }
        return null;
    }
}
