using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Turns recipes into flat-shaded meshes with joints.</summary>
internal static class ModelBaker
{
    /// <summary>The most joints of one mesh: <see cref="ModelPieces"/> has one bit for each.</summary>
    private const int MostJoints = 32;

    /// <summary>A face whose normal has a greater y takes the colour for the top.</summary>
    private const float Upward = 0.62f;

    /// <summary>Metres above the model's foot where the wind has its full strength.</summary>
    private const float WindHeight = 3;

    /// <summary>What a part takes over from the parts that contain it.</summary>
    private readonly record struct Inherited(Matrix4x4 Place, int Joint, IReadOnlyList<Color> Color, Color? Top, float Tint, float Sway, float Glow, bool IsMirrored);

    /// <param name="shadingCores">How many cores may work out the shade in the creases of the model: -1 for all, 0 for a mesh without shade.</param>
    public static Mesh Bake(ModelRecipe recipe, string name, int shadingCores)
    {
        var mesh = new MeshBuilder();
        AddParts(mesh, recipe.Parts, new Inherited(Matrix4x4.Identity, 0, [Color.White], null, 0.035f, 0, 0, false), new Random(recipe.Seed));
        if (shadingCores != 0)
        {
            var cores = new ParallelOptions { MaxDegreeOfParallelism = shadingCores };
            AmbientShade.Bake(mesh, hasGround: !recipe.Floats, cores);
            HiddenFaces.Remove(mesh, cores);
            mesh.Shadow.AddRange(ShadowShape.Find(mesh.Vertices, mesh.Indices));
        }
        return mesh.Build(name);
    }

    /// <summary>The matrix of a part: first its scale, then its rotation in degrees, then its position.</summary>
    public static Matrix4x4 Place(Vector3 at, Vector3 turn, Vector3 scale)
    {
        var place = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(Vectors.Turn(turn));
        place.Translation = at;
        return place;
    }

    /// <summary>Swaps left and right in the name of a joint.</summary>
    public static string MirrorName(string name) =>
        name.EndsWith(".l", StringComparison.Ordinal) ? name[..^1] + "r" : name.EndsWith(".r", StringComparison.Ordinal) ? name[..^1] + "l" : name;

    private static void AddParts(MeshBuilder mesh, List<ModelPart> parts, in Inherited above, Random random)
    {
        foreach (var part in parts)
        {
            var start = part.On is null ? above : HangOn(mesh, part.On, above);
            var copies = part.Repeat ?? new PartCopies();
            for (var copy = 0; copy < copies.Count; copy++)
            {
                foreach (var at in part.At)
                {
                    var place = PlaceCopy(part, at, copies, copy, random);
                    var seed = random.Next();
                    AddPart(mesh, part, start with { Place = place * start.Place }, new Random(seed));
                    if (part.Mirror)
                        AddPart(mesh, part, start with { Place = place * Matrix4x4.CreateScale(-1, 1, 1) * start.Place, IsMirrored = !start.IsMirrored }, new Random(seed));
                }
            }
        }
    }

    private static Inherited HangOn(MeshBuilder mesh, string name, in Inherited above)
    {
        var joint = mesh.Joints.FindLastIndex(joint => joint.Name == name);
        return joint < 0 ? above : above with { Joint = joint, Place = Matrix4x4.CreateTranslation(mesh.Joints[joint].Pivot) };
    }

    private static Matrix4x4 PlaceCopy(ModelPart part, Vector3 at, PartCopies copies, int index, Random random)
    {
        var chance = copies.Random * (random.NextSingle() * 2 - 1);
        var own = Place(at, part.Turn, part.Scale * (MathF.Pow(copies.Scale, index) * (1 + chance)));
        return own * Place(copies.Move * index, copies.Turn * (index + chance * 0.5f), Vector3.One);
    }

    private static void AddPart(MeshBuilder mesh, ModelPart part, in Inherited above, Random random)
    {
        var joint = above.Joint;
        if (part.Joint is { } name && mesh.Joints.Count < MostJoints)
        {
            joint = mesh.Joints.Count;
            mesh.Joints.Add(new MeshJoint(above.IsMirrored ? MirrorName(name) : name, above.Joint, above.Place.Translation));
        }

        var own = above with
        {
            Joint = joint,
            Color = part.Color is { Count: > 0 } color ? color : above.Color,
            // A part with a colour of its own does not inherit the colour for the top.
            Top = part.Top ?? (part.Color is null ? above.Top : null),
            Tint = part.Tint ?? above.Tint,
            Sway = part.Sway ?? above.Sway,
            Glow = part.Glow ?? above.Glow,
        };
        if (part.Solid is { } solid)
            AddSolid(mesh, solid.Build(random), part.Jitter, own, random);
        if (part.Model is { } model)
            AddParts(mesh, model.Parts, own, new Random(model.Seed));
        AddParts(mesh, part.Parts, own, random);
    }

    private static void AddSolid(MeshBuilder mesh, SolidShape shape, float jitter, in Inherited look, Random random)
    {
        if (shape.Points.Count == 0)
            return;
        var points = new Vector3[shape.Points.Count];
        float low = float.MaxValue, high = float.MinValue;
        for (var i = 0; i < points.Length; i++)
        {
            var moved = shape.Points[i];
            if (jitter > 0)
                moved += jitter * (new Vector3(random.NextSingle(), random.NextSingle(), random.NextSingle()) * 2 - Vector3.One);
            points[i] = Vector3.Transform(moved, look.Place);
            (low, high) = (MathF.Min(low, points[i].Y), MathF.Max(high, points[i].Y));
        }

        // A mirrored place turns every face inside out.
        var isInsideOut = look.Place.GetDeterminant() < 0;
        foreach (var face in shape.Faces)
        {
            var shade = 1 + look.Tint * (random.NextSingle() * 2 - 1);
            foreach (var facet in Facets.Flatten(isInsideOut ? [.. face.Reverse()] : face, points))
                AddFacet(mesh, facet, points, low, high, shade, look);
        }
    }

    private static void AddFacet(MeshBuilder mesh, int[] facet, Vector3[] points, float low, float high, float shade, in Inherited look)
    {
        var normal = Facets.Normal(facet, points);
        if (normal == Vector3.Zero)
            return;
        var first = (uint)mesh.Vertices.Count;
        foreach (var corner in facet)
        {
            var point = points[corner];
            var color = look.Top is { } top && normal.Y > Upward ? top
                : Color.Lerp(look.Color[0], look.Color[^1], high > low ? (point.Y - low) / (high - low) : 0);
            mesh.Vertices.Add(new MeshVertex
            {
                Position = point,
                Normal = normal,
                Color = new Color(color.R * shade, color.G * shade, color.B * shade),
                Joint = (byte)look.Joint,
                Sway = Share(look.Sway * Math.Clamp(point.Y / WindHeight, 0, 1)),
                Glow = Share(look.Glow),
            });
        }
        foreach (var corner in Facets.Triangulate(facet, points, normal))
            mesh.Indices.Add(first + (uint)corner);
    }

    private static byte Share(float value) => (byte)(Math.Clamp(value, 0, 1) * 255 + 0.5f);
}
