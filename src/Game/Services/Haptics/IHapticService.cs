namespace Tidemark.Game;

/// <summary>Lets the device in the player's hands shake.</summary>
public interface IHapticService
{
    bool IsEnabled { get; set; }
    bool IsSupported { get; }

    /// <summary>Whether the device can shake with any strength and frequency.</summary>
    bool IsEmphasisSupported { get; }

    void DoFeedback(HapticFeedbackType type);
    void DoMultipleFeedback(HapticMultipleFeedbackOptions options);
    /// <param name="tag">The shaking to stop; null stops all.</param>
    void StopMultipleFeedback(string? tag);

    /// <param name="fallback">What a simpler device does instead.</param>
    void DoCustomFeedback(HapticEmphasisOptions options, HapticFeedbackType fallback);

    void StartContinuousFeedback(HapticEmphasisContinuousOptions options);
    void UpdateContinuousFeedback(HapticEmphasisOptions options);
    void StopContinuousFeedback();
}
