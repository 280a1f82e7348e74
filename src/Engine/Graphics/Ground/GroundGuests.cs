using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Finds what stands on the ground of a scene.</summary>
internal static class GroundGuests
{
    /// <summary>Metres; marks on the ground, which are lower, darken nothing.</summary>
    private const float FlatHeight = 0.1f;

    private static readonly int Goods = Layers.IndexOf("Resource");

    /// <summary>All that stands there. What was felled counts as it will be again.</summary>
    /// <param name="risen">The lands that are or will be above the sea; what stands on them counts as there.</param>
    public static List<GroundGuest> Find(Scene scene, IReadOnlyCollection<string> risen) =>
        [.. FindModels(scene).Select(model => Describe(model, model.Shape!, risen))];

    /// <summary>What was felled and has not come back, and where it stands then.</summary>
    public static IEnumerable<(Model Model, GroundShape Foot)> FindFelled(Scene scene, IReadOnlyCollection<string> risen) =>
        from model in FindModels(scene)
        where model.IsEmptied
        let guest = Describe(model, model.Shape!, risen)
        let foot = guest.Foot
        where guest.IsShown && foot is not null
        select (model, foot.Value);

    /// <summary>What is no longer seen of a thing that has just gone, and where it stood.</summary>
    public static IEnumerable<(Model Model, GroundShape Foot)> FindLost(SceneObject thing) =>
        from model in thing.GetComponentsInChildren<Model>(includeInactive: true)
        where (model.IsEmptied || !model.IsActiveAndEnabled) && model.Shape is { Floats: false } shape && shape.PlainMesh.Bounds.Max.Y > FlatHeight && Stays(model)
        let foot = Describe(model, model.Shape!, []).Foot
        where foot is not null
        select (model, foot.Value);

    /// <summary>With the marks of land that is yet to come: they leave no shade, but nothing shall grow on them.</summary>
    private static IEnumerable<Model> FindModels(Scene scene) => scene.World.FindAll<Model>(includeInactive: true)
        .Where(model => model.SceneObject.Scene == scene && (model.Shape is { Floats: false } || model is { FollowsGround: true, Shape: not null }) && Stays(model));

    /// <summary>Figures walk away, and what hangs on them goes along; goods are picked up.</summary>
    private static bool Stays(Model model) => model.SceneObject.Layer != Goods
        && model.GetComponentInParent<JointMover>(includeInactive: true) is null && model.GetComponentInParent<RigidBody>(includeInactive: true) is null;

    /// <summary>Where it stands once its land is at rest; just now that may be under the sea and flat.</summary>
    private static GroundGuest Describe(Model model, ModelRecipe shape, IReadOnlyCollection<string> risen)
    {
        var (place, isShown, isEmptied) = (Matrix4x4.Identity, model.Enabled && !shape.Floats && shape.PlainMesh.Bounds.Max.Y > FlatHeight, model.IsEmptied);
        for (var level = model.Transform; level is not null; level = level.Parent)
        {
            if (level.SceneObject.GetComponent<Land>() is { } land)
            {
                isShown &= risen.Contains(land.Piece);
                continue;
            }
            // What holds the place of a land goes when that rises.
            isShown &= level.SceneObject.IsActive && !(level.SceneObject.GetComponent<NavObstacle>()?.Land is { } awaited && risen.Contains(awaited));
            // What was felled has shrunk away until it grows again.
            place *= isEmptied && level.LocalScale == Vector3.Zero
                ? Matrix4x4.CreateFromQuaternion(level.LocalRotation) * Matrix4x4.CreateTranslation(level.LocalPosition)
                : level.LocalToParent;
        }
        return new GroundGuest(shape, place, isShown);
    }
}
