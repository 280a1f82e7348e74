namespace Tidemark.Game;

/// <summary>When feedbacks shake the device during this run.</summary>
internal sealed class FeedbackPace
{
    public static FeedbackPace Current => World.Current.State<FeedbackPace>();

    /// <summary>Real seconds; none yet at the start.</summary>
    public double? LastEmission { get; set; }

    public bool ForceGlobalDelay { get; set; }

    /// <summary>Seconds.</summary>
    public float GlobalDelay { get; set; }

    public bool ForceLowQuality { get; set; }
}
