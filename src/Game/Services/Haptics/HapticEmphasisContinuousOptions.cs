namespace Tidemark.Game;

/// <summary>A long shake.</summary>
/// <param name="Duration">Seconds.</param>
public readonly record struct HapticEmphasisContinuousOptions(float Amplitude, float Frequency, float Duration);
