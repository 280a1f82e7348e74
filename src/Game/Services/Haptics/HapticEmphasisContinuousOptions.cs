namespace Tidemark.Game;

/// <summary>A long shake.</summary>
/// <param name="Amplitude">How strong the shake is.</param>
/// <param name="Frequency">How fast the device swings while it shakes.</param>
/// <param name="Duration">In seconds.</param>
public readonly record struct HapticEmphasisContinuousOptions(float Amplitude, float Frequency, float Duration);
