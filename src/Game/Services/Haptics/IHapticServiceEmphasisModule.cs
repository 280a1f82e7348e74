namespace Tidemark.Game;

/// <summary>A device that can do more than the fixed kinds of shaking.</summary>
public interface IHapticServiceEmphasisModule
{
    bool IsEmphasisSupported { get; }
    void DoCustomFeedback(HapticEmphasisOptions options);
    void StartContinuousFeedback(HapticEmphasisContinuousOptions options);
    void UpdateContinuousFeedback(HapticEmphasisOptions options);
    void StopContinuousFeedback();
}
