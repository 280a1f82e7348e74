namespace Tidemark.Game;

/// <summary>A device that can shake with any strength and frequency, and not only in the kinds of <see cref="HapticFeedbackType"/>.</summary>
public interface IHapticServiceEmphasisModule
{
    bool IsEmphasisSupported { get; }
    void DoCustomFeedback(HapticEmphasisOptions options);
    void StartContinuousFeedback(HapticEmphasisContinuousOptions options);
    void UpdateContinuousFeedback(HapticEmphasisOptions options);
    void StopContinuousFeedback();
}
