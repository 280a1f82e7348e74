/*
 * Stands in for a device's haptics and keeps, in call order, the kind of each single feedback;
 * patterns and continuous shaking leave no trace in it.
 */
namespace Tidemark.Game.Tests;

/// <summary>Writes down how the device was to shake.</summary>
internal sealed class FeltDiary : IHapticService
{
    public List<HapticFeedbackType> Kinds { get; } = [];
    public bool IsEnabled { get; set; } = true;
    public bool IsSupported => true;
    public bool IsEmphasisSupported => false;

    public void DoFeedback(HapticFeedbackType type) => Kinds.Add(type);
    public void DoMultipleFeedback(HapticMultipleFeedbackOptions options) { }
    public void StopMultipleFeedback(string? tag) { }
    /// <summary>
    /// An emphasis is noted by its fallback, which fits IsEmphasisSupported being false.
    /// </summary>
    public void DoCustomFeedback(HapticEmphasisOptions options, HapticFeedbackType fallback) => Kinds.Add(fallback);
    public void StartContinuousFeedback(HapticEmphasisContinuousOptions options) { }
    public void UpdateContinuousFeedback(HapticEmphasisOptions options) { }
    public void StopContinuousFeedback() { }
}
