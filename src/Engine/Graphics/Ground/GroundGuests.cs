using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Finds what stands on the ground of a scene.</summary>
internal static class GroundGuests
{
    private static readonly int Goods = Layers.IndexOf("Resource");

    /// <summary>All that stands there. What was felled counts as it will be again.</summary>
    /// <param name="risen">The lands that are or will be above the sea; what stands on them counts as there.</param>
    public static List<GroundGuest> Find(Scene scene, IReadOnlyCollection<string> risen) =>
        [.. FindModels(scene).Select(model => Describe(model, model.Shape!, risen))];

    /// <summary>With the marks of land that is yet to come: they leave no shade, but nothing shall grow on them.</summary>
    private static IEnumerable<Model> FindModels(Scene scene) => scene.World.FindAll<Model>(includeInactive: true)
        .Where(model => model.SceneObject.Scene == scene && (model.Shape is { Floats: false } || model is { FollowsGround: true, Shape: not null }) && Stays(model));

    /// <summary>Figures walk away, and what hangs on them goes along; goods are picked up.</summary>
    private static bool Stays(Model model) => model.SceneObject.Layer != Goods && model.GetComponentInParent<JointMover>(includeInactive: true) is null
        && model.GetComponentInParent<NavAgent>(includeInactive: true) is null && model.GetComponentInParent<RigidBody>(includeInactive: true) is null;

    /// <summary>Where it stands once its land is at rest; just now that may be under the sea and flat.</summary>
    private static GroundGuest Describe(Model model, ModelRecipe shape, IReadOnlyCollection<string> risen)
    {
        var (place, isShown) = (Matrix4x4.Identity, model.Enabled && GroundGuest.IsDark(shape));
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
            place *= level.LocalScale == Vector3.Zero
                ? Matrix4x4.CreateFromQuaternion(level.LocalRotation) * Matrix4x4.CreateTranslation(level.LocalPosition)
                : level.LocalToParent;
        }
        return new GroundGuest(shape, place, isShown, model);
    }
}
