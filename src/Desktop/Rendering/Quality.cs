namespace Tidemark.Desktop.Rendering;

/// <summary>How much work goes into a picture.</summary>
/// <param name="Samples">For smooth edges; 0 for none.</param>
/// <param name="Scale">The width in which the world is drawn, by its width on the screen.</param>
/// <param name="ShadowTexel">Metres that a texel of the shadow map covers at best.</param>
/// <param name="ShadowTiles">How large that map may become.</param>
/// <param name="HasSwayingShadows">Whether the shadows of crowns move with them in the wind.</param>
internal sealed record Quality(int Samples, float Scale, float ShadowTexel, int ShadowTiles, bool HasSoftShadows, bool HasSwayingShadows)
{
    /// <summary>The number of the step that suits a machine without a graphics card.</summary>
    public const int WithoutCard = 2;

    /// <summary>From the best to the fastest.</summary>
    public static IReadOnlyList<Quality> Steps { get; } =
    [
        new(4, 1, 0.02f, 320, true, true),
        new(2, 1, 0.025f, 256, true, false),
        new(0, 1, 0.03f, 200, true, false),
        new(0, 1, 0.04f, 120, false, false),
        new(0, 0.75f, 0.05f, 80, false, false),
        new(0, 0.5f, 0.06f, 60, false, false),
    ];

    public static Quality Best => Steps[0];
}
