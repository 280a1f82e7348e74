using System.Numerics;

namespace Tidemark.Desktop.Rendering;

/// <summary>Grass and grain, which are cut and grow again without a change of their mesh or place.</summary>
internal static class Grass
{
    private const float Full = 2.1f;                // the height value of grass that nobody has cut

    private static readonly PropertyId Height = new("_GrassHeight");

    /// <summary>The share of the grass that stands after a cut: 1 for everything else.</summary>
    public static float HeightOf(DrawnSlot slot) => slot.Find(Height, new Vector4(Full)).X / Full;
}
