using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A model that stands on the ground or in the water.</summary>
/// <param name="IsShown">Whether the model leaves shade on the ground, or foam in the water.</param>
/// <param name="Thing">The component that shows the model.</param>
internal readonly record struct GroundGuest(ModelRecipe Model, Matrix4x4 Place, bool IsShown, Model? Thing = null)
{
    /// <summary>Metres. A lower model, such as the dashes of a pad, leaves no shade.</summary>
    private const float FlatHeight = 0.1f;

    /// <summary>Whether a model leaves shade around its foot: flat and floating ones do not.</summary>
    public static bool IsDark(ModelRecipe model) => !model.Floats && model.PlainMesh.Bounds.Max.Y > FlatHeight;

    /// <summary>Whether the model is a pad for new land. Other floating models never become a <see cref="GroundGuest"/>.</summary>
    public bool IsMark => Model.Floats;

    /// <summary>The spot on the map that the foot of the model covers, if the model has a foot.</summary>
    public GroundShape? Foot => Footprint(Place.M42 - 1, Place.M42 + 0.6f);

    /// <summary>The spot on the map that the model covers between two heights; none when no corner of the model lies between them.</summary>
    public GroundShape? Footprint(float lowest, float highest)
    {
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (ref readonly var vertex in Model.PlainMesh.Vertices.AsSpan())
        {
            var height = vertex.Position.X * Place.M12 + vertex.Position.Y * Place.M22 + vertex.Position.Z * Place.M32 + Place.M42;
            if (height < lowest || height > highest)
                continue;
            var corner = new Vector2(vertex.Position.X, vertex.Position.Z);
            (min, max) = (Vector2.Min(min, corner), Vector2.Max(max, corner));
        }
        if (min.X > max.X)
            return null;
        Vector2 middle = (min + max) / 2, half = (max - min) / 2;
        var round = MathF.Min(half.X, half.Y);
        var along = half - new Vector2(round);
        return GroundShape.Stroke(OnMap(middle - along), OnMap(middle + along), round * new Vector3(Place.M11, Place.M12, Place.M13).Length());
    }

    private Vector2 OnMap(Vector2 local)
    {
        var place = Vector3.Transform(new Vector3(local.X, 0, local.Y), Place);
        return new Vector2(place.X, place.Z);
    }
}
