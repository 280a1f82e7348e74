namespace Tidemark.Engine;

/// <summary>How pictures are drawn.</summary>
public sealed class GraphicsQuality
{
    private int? _samples;
    private ShadowKind? _shadows;
    private ShadowResolution? _resolution;

    /// <summary>Samples for each pixel. More make smoother edges.</summary>
    public int Samples { get => _samples ?? UsualSamples; set => _samples = value; }

    public ShadowKind Shadows { get => _shadows ?? UsualShadows; set => _shadows = value; }
    public ShadowResolution ShadowResolution { get => _resolution ?? UsualResolution; set => _resolution = value; }

    /// <summary>How many refreshes of the screen a picture waits for; 0 shows it at once.</summary>
    public int VerticalSync { get; set; } = 1;

    // The graphics device chooses these three values. They are used until Samples, Shadows and ShadowResolution are set.
    public int UsualSamples { get; set; }
    public ShadowKind UsualShadows { get; set; } = ShadowKind.All;
    public ShadowResolution UsualResolution { get; set; } = ShadowResolution.High;
}
