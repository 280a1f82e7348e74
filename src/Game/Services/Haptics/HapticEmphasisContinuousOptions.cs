namespace Tidemark.Game;

/// <summary>A long shake.</summary>
/// <param name="Amplitude">How strong it is.</param>
/// <param name="Frequency">How fine it is.</param>
/// <param name="Duration">In seconds.</param>
public readonly record struct HapticEmphasisContinuousOptions(float Amplitude, float Frequency, float Duration);
