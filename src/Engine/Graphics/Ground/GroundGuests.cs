using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Finds the models that stand on the ground of a scene.</summary>
internal static class GroundGuests
{
    private static readonly int Goods = Layers.IndexOf("Resource");

    /// <summary>The models that have a fixed place on the ground. A felled tree counts in its full size, as it grows again.</summary>
    /// <param name="risen">The lands that are or will be above the sea. Models on other lands leave no shade yet.</param>
    public static List<GroundGuest> Find(Scene scene, IReadOnlyCollection<string> risen) =>
        [.. FindModels(scene).Select(model => Describe(model, model.Shape!, risen))];

    /// <summary>Models that float are left out, except the pad for new land: no plant may grow on it.</summary>
    private static IEnumerable<Model> FindModels(Scene scene) => scene.World.FindAll<Model>(includeInactive: true)
        .Where(model => model.SceneObject.Scene == scene && (model.Shape is { Floats: false } || model is { FollowsGround: true, Shape: not null }) && Stays(model));

    /// <summary>Whether a model stays where it is. Figures walk away with all that hangs on them, and goods are picked up.</summary>
    private static bool Stays(Model model) => model.SceneObject.Layer != Goods && model.GetComponentInParent<JointMover>(includeInactive: true) is null
        && model.GetComponentInParent<NavAgent>(includeInactive: true) is null && model.GetComponentInParent<RigidBody>(includeInactive: true) is null;

    /// <summary>Describes a model as it stands once its land has risen.</summary>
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
            // An obstacle that closes a sunken land is gone when the land rises.
            isShown &= level.SceneObject.IsActive && !(level.SceneObject.GetComponent<NavObstacle>()?.Land is { } awaited && risen.Contains(awaited));
            // A felled tree has shrunk to nothing until it grows again, so its size is left out.
            place *= level.LocalScale == Vector3.Zero
                ? Matrix4x4.CreateFromQuaternion(level.LocalRotation) * Matrix4x4.CreateTranslation(level.LocalPosition)
                : level.LocalToParent;
        }
        return new GroundGuest(shape, place, isShown, model);
    }
}
