namespace Tidemark.Game;

/// <summary>Remembers when feedbacks last shook the device, and how shakes are changed to try them out.</summary>
internal sealed class FeedbackPace
{
    public static FeedbackPace Current => World.Current.State<FeedbackPace>();

    /// <summary>When the device last shook, in real seconds; null before the first time.</summary>
    public double? LastEmission { get; set; }

    public bool ForceGlobalDelay { get; set; }

    /// <summary>Seconds by which every shake is delayed while <see cref="ForceGlobalDelay"/> is on.</summary>
    public float GlobalDelay { get; set; }

    public bool ForceLowQuality { get; set; }
}
