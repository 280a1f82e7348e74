namespace Tidemark.Game;

/// <summary>Remembers when a strong feedback last shook the device, and how developers have changed all shakes to try them out.</summary>
internal sealed class FeedbackPace
{
    public static FeedbackPace Current => World.Current.State<FeedbackPace>();

    /// <summary>When a strong feedback last shook the device, in real seconds; null before the first one.</summary>
    public double? LastEmission { get; set; }

    public bool ForceGlobalDelay { get; set; }

    /// <summary>Seconds by which every shake is delayed while <see cref="ForceGlobalDelay"/> is on.</summary>
    public float GlobalDelay { get; set; }

    public bool ForceLowQuality { get; set; }
}
