using System.Numerics;

namespace Tidemark.Game;

/// <summary>Questions and small calculations that are needed all over the game.</summary>
public static partial class Helpers
{
    public static Vector3 GetRandomDirectionXZ() => Vectors.Direction(World.Current.Random.OnSphere() with { Y = 0 });

    /// <summary>Limits each axis separately.</summary>
    public static Vector3 Clamp(Vector3 vector, Vector3 min, Vector3 max) =>
        new(vector.X.Clamp(min.X, max.X), vector.Y.Clamp(min.Y, max.Y), vector.Z.Clamp(min.Z, max.Z));

    public static Vector3 Floor(Vector3 vector) => new(MathF.Floor(vector.X), MathF.Floor(vector.Y), MathF.Floor(vector.Z));
    public static Vector3 Ceil(Vector3 vector) => new(MathF.Ceiling(vector.X), MathF.Ceiling(vector.Y), MathF.Ceiling(vector.Z));

    /// <summary>A half is rounded to the even number.</summary>
    public static Vector3 Round(Vector3 vector) => new(MathF.Round(vector.X), MathF.Round(vector.Y), MathF.Round(vector.Z));

    /// <summary>How many goods are handed over at once: more and more, so that large prices are soon paid.</summary>
    public static int TransferResourceIncrement(int ticks) => (int)Math.Pow(10, Math.Min(9, ticks / 10));

    /// <summary>Replaces the material that draws the outline of a model.</summary>
    public static void ReplaceRendererStrokes(Renderer? renderer, Material material)
    {
        if (!renderer.IsAlive())
            return;
        var materials = renderer.Materials;
        for (var i = 0; i < materials.Count; i++)
        {
            if (!materials[i].Name.Contains("stroke", StringComparison.OrdinalIgnoreCase))
                continue;
            materials[i] = material;
            return;
        }
    }

    /// <inheritdoc cref="ReplaceRendererStrokes(Renderer?, Material)"/>
    public static void ReplaceRendererStrokes(IReadOnlyList<Renderer?> renderers, Material material)
    {
        for (var i = 0; i < renderers.Count; i++)
            ReplaceRendererStrokes(renderers[i], material);
    }

    public static void RemoveRendererStrokes(IReadOnlyList<Renderer?> renderers) => ReplaceRendererStrokes(renderers, StrokeMaterial.Transparent);
}
