namespace Tidemark.Desktop.Rendering;

/// <summary>How much work goes into a picture.</summary>
/// <param name="Samples">Samples for each pixel, for smooth edges; 0 for none.</param>
/// <param name="Scale">The width at which the world is drawn, divided by its width on the screen.</param>
/// <param name="HasSwayingShadows">Whether the shadows of treetops move with them in the wind.</param>
internal readonly record struct PictureQuality(int Samples, float Scale, ShadowKind Shadows, ShadowResolution Resolution, bool HasSwayingShadows)
{
    /// <summary>The number of the step with which a machine without a graphics card begins.</summary>
    public const int WithoutCard = 2;

    /// <summary>The steps from the best to the fastest.</summary>
    public static IReadOnlyList<PictureQuality> Steps { get; } =
    [
        new(4, 1, ShadowKind.All, ShadowResolution.VeryHigh, true),
        new(2, 1, ShadowKind.All, ShadowResolution.VeryHigh, false),
        new(0, 1, ShadowKind.All, ShadowResolution.High, false),
        new(0, 1, ShadowKind.HardOnly, ShadowResolution.Medium, false),
        new(0, 0.5f, ShadowKind.HardOnly, ShadowResolution.Low, false),
    ];

    public static PictureQuality Best => Steps[0];

    /// <summary>Whether more pictures follow at once, as in the window. The work on the shadow map can then be spread over several pictures.</summary>
    public bool IsFluent { get; init; }

    /// <summary>Metres that a texel of a new shadow map covers at least.</summary>
    public float ShadowTexel => Resolution switch
    {
        ShadowResolution.Low => 0.06f,
        ShadowResolution.Medium => 0.04f,
        ShadowResolution.High => 0.03f,
        _ => 0.02f,
    };

    /// <summary>How many tiles the shadow map should have at most.</summary>
    public int ShadowTiles => Resolution switch
    {
        ShadowResolution.Low => 100,
        ShadowResolution.Medium => 256,
        ShadowResolution.High => 256,
        _ => 360,
    };
}
