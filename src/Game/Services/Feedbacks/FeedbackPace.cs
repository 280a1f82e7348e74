namespace Tidemark.Game;

/// <summary>Remembers when the device last shook strongly. Also keeps what a developer has set in the <see cref="HapticConsoleWindow"/>.</summary>
internal sealed class FeedbackPace
{
    public static FeedbackPace Current => World.Current.State<FeedbackPace>();

    /// <summary>When the device last shook strongly, in seconds of real time.</summary>
    public double? LastEmission { get; set; }

    public bool ForceGlobalDelay { get; set; }

    /// <summary>Seconds from a sound to its shake while <see cref="ForceGlobalDelay"/> is on.</summary>
    public float GlobalDelay { get; set; }

    public bool ForceLowQuality { get; set; }
}
