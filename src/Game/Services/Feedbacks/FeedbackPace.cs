namespace Tidemark.Game;

/// <summary>Remembers the last strong shake of the device, and the delay that developers try out.</summary>
internal sealed class FeedbackPace
{
    public static FeedbackPace Current => World.Current.State<FeedbackPace>();

    /// <summary>When the device last shook strongly, in seconds of real time.</summary>
    public double? LastEmission { get; set; }

    public bool ForceGlobalDelay { get; set; }

    /// <summary>Seconds between sound and shake while <see cref="ForceGlobalDelay"/> is on.</summary>
    public float GlobalDelay { get; set; }

    public bool ForceLowQuality { get; set; }
}
