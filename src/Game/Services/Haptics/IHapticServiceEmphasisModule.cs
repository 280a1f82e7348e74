namespace Tidemark.Game;

/// <summary>Shakes of any strength and frequency, for devices that can do them.</summary>
public interface IHapticServiceEmphasisModule
{
    bool IsEmphasisSupported { get; }
    void DoCustomFeedback(HapticEmphasisOptions options);
    void StartContinuousFeedback(HapticEmphasisContinuousOptions options);
    void UpdateContinuousFeedback(HapticEmphasisOptions options);
    void StopContinuousFeedback();
}
