using System.Numerics;

namespace Tidemark.Engine;

/// <summary>The sides of flat layers: a low step of grass, or a rough cliff with an overhanging rim.</summary>
internal static class TerrainSide
{
    private const float LipHeight = 0.28f;
    private const float LipOverhang = 0.06f;
    private const int CliffRows = 3;

    /// <summary>Metres that the foot of a side reaches into the ground below.</summary>
    private const float Foot = 0.15f;

    /// <summary>Adds the side below one piece of a layer's border.</summary>
    public static void Add(MeshBuilder land, Terrain terrain, int index, Vector2 from, Vector2 to)
    {
        var layer = terrain.Recipe.Layers[index];
        var field = terrain.Layers[index];
        var ground = MathF.Min(terrain.HeightBelow(index, from), terrain.HeightBelow(index, to));
        var depth = layer.Height - ground + Foot;
        var side = layer.Side ?? layer.Color;
        // Both pieces that meet at a corner find the same direction there, so no gap opens.
        Vector2 outFrom = field.Outward(from), outTo = field.Outward(to);
        var (a, b) = (Rim(from, outFrom, 0, 0), Rim(to, outTo, 0, 0));

        if (layer.Lip is not { } lip)
        {
            AddRow(depth, layer.Lean, layer.Lean, side, 0.03f);
            return;
        }
        AddRow(LipHeight, LipOverhang, LipOverhang, lip, 0.07f);
        AddRow(LipHeight, -LipOverhang, -LipOverhang, lip, 0.07f);
        for (var row = 1; row <= CliffRows; row++)
        {
            var share = (float)row / CliffRows;
            AddRow(float.Lerp(LipHeight, depth, share), layer.Lean * share + Roughness(from, row), layer.Lean * share + Roughness(to, row), side, 0.07f);
        }

        void AddRow(float drop, float leanFrom, float leanTo, Color color, float tint)
        {
            Vector3 c = Rim(to, outTo, drop, leanTo), d = Rim(from, outFrom, drop, leanFrom);
            var shade = 1 + tint * TerrainMesher.Chance(from + new Vector2(drop));
            TerrainMesher.AddPolygon(land, [a, d, c], color, shade);
            TerrainMesher.AddPolygon(land, [a, c, b], color, shade);
            (a, b) = (d, c);
        }

        Vector3 Rim(Vector2 place, Vector2 outward, float drop, float lean)
        {
            var at = place + outward * lean;
            return new Vector3(at.X, layer.Height - drop, at.Y);
        }
    }

    private static float Roughness(Vector2 place, int row) => 0.22f * TerrainMesher.Chance(place * (row + 1.37f));
}
