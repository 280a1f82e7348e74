using System.Numerics;

namespace Tidemark.Desktop.Sprites;

/// <summary>Takes the picture of a model on a transparent background.</summary>
/// <param name="side">The width of the picture in pixels, which is also its height.</param>
internal sealed class ModelCamera(IGraphicsDevice device, int side)
{
    private const float Pitch = 28;             // degrees down
    private const float Yaw = 28;               // degrees from the model's front towards its left side, if ModelRecipe.Front is 0
    private const float Lens = 8;               // degrees from top to bottom: hardly any perspective
    private const float Filled = 0.83f;         // share of the picture's width or height that the model fills; an icon needs the rest for its white rim

    /// <summary>The direction towards the light, for a model whose <see cref="ModelRecipe.Front"/> is 0.</summary>
    private static readonly Vector3 Sun = new(0.35f, 0.9f, 0.75f);

    private readonly DrawnSlot[] _slots = [new DrawnSlot { Material = new Material() }];

    private readonly RenderTexture _target = new(side, side, samples: 4);

    /// <returns>A square, rows from the bottom up.</returns>
    public Color32[] Take(Mesh mesh, float front, float tilt)
    {
        var model = new DrawnMesh { Mesh = mesh, Slots = _slots };
        model.MoveTo(Matrix4x4.Identity, 0);
        var turn = Matrix4x4.CreateRotationY(float.DegreesToRadians(front));
        var picture = new CameraPicture
        {
            Target = _target,
            Clear = ClearMode.Color,
            Background = Color.Clear,
            HasFog = false,
            Level = new LevelLook
            {
                SunFrom = Vector3.TransformNormal(Sun, turn),
                Sky = new Vector3(0.46f, 0.52f, 0.66f),
                Bounce = new Vector3(0.56f, 0.5f, 0.5f),
            },
            Casters = [model],
        };
        picture.Meshes.Add(model);
        Aim(picture, mesh, 180 - Yaw + front, tilt);
        device.Draw([picture]);
        return Pixels.Divide(device.Read(_target));
    }

    /// <summary>Moves the camera back until the whole shape is in the picture.</summary>
    private static void Aim(CameraPicture picture, Mesh mesh, float heading, float tilt)
    {
        var view = Matrix4x4.CreateRotationZ(float.DegreesToRadians(-tilt)) * Matrix4x4.CreateRotationX(float.DegreesToRadians(Pitch))
            * Matrix4x4.CreateRotationY(float.DegreesToRadians(heading));
        Matrix4x4.Invert(view, out var toView);
        Vector3 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (ref readonly var vertex in mesh.Vertices.AsSpan())
        {
            var place = Vector3.TransformNormal(vertex.Position, toView);
            (min, max) = (Vector3.Min(min, place), Vector3.Max(max, place));
        }
        var extent = MathF.Max(MathF.Max(max.X - min.X, max.Y - min.Y), 0.01f);
        var distance = extent / 2 / Filled / MathF.Tan(float.DegreesToRadians(Lens / 2));
        var middle = (min + max) / 2;
        view.Translation = Vector3.TransformNormal(middle with { Z = middle.Z - distance }, view);
        picture.Now = picture.Before = view;
        var depth = max.Z - min.Z + extent;
        picture.Projection = Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(float.DegreesToRadians(Lens), 1, MathF.Max(distance - depth, distance / 100), distance + depth);
    }
}
