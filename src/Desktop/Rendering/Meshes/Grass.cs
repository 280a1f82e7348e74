using System.Numerics;

namespace Tidemark.Desktop.Rendering;

/// <summary>Grass and grain, which can be cut and grow again.</summary>
internal static class Grass
{
    private const float Full = 2.1f;                // the height value of grass that nobody has cut

    private static readonly PropertyId Height = new("_GrassHeight");

    /// <summary>The height of the grass as a share of its full height; 1 for things that are no grass.</summary>
    public static float HeightOf(DrawnSlot slot) => slot.Find(Height, new Vector4(Full)).X / Full;
}
