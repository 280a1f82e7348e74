using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Finds what stands on the ground of a scene.</summary>
internal static class GroundGuests
{
    /// <summary>Metres; marks on the ground, which are lower, darken nothing.</summary>
    private const float FlatHeight = 0.1f;

    private static readonly int Goods = Layers.IndexOf("Resource");

    /// <param name="risen">The lands that are or will be above the sea; what stands on them counts as there.</param>
    public static List<GroundGuest> Find(Scene scene, IReadOnlyCollection<string> risen)
    {
        var guests = new List<GroundGuest>();
        foreach (var model in scene.World.FindAll<Model>(includeInactive: true))
        {
            if (model.SceneObject.Scene == scene && model.Shape is { Floats: false } shape && Stays(model))
                guests.Add(Describe(model, shape, risen));
        }
        return guests;
    }

    /// <summary>Figures walk away, and what hangs on them goes along; goods are picked up.</summary>
    private static bool Stays(Model model) => model.SceneObject.Layer != Goods
        && model.GetComponentInParent<JointMover>(includeInactive: true) is null && model.GetComponentInParent<RigidBody>(includeInactive: true) is null;

    /// <summary>Where it stands once its land is at rest; just now that may be under the sea and flat.</summary>
    private static GroundGuest Describe(Model model, ModelRecipe shape, IReadOnlyCollection<string> risen)
    {
        var (place, isShown) = (Matrix4x4.Identity, model.Enabled && shape.PlainMesh.Bounds.Max.Y > FlatHeight);
        for (var level = model.Transform; level is not null; level = level.Parent)
        {
            if (level.SceneObject.GetComponent<Land>() is { } land)
            {
                isShown &= risen.Contains(land.Piece);
                continue;
            }
            // What holds the place of a land goes when that rises.
            isShown &= level.SceneObject.IsActive && !(level.SceneObject.GetComponent<NavObstacle>()?.Land is { } awaited && risen.Contains(awaited));
            place *= level.LocalToParent;
        }
        return new GroundGuest(shape, place, isShown);
    }
}
