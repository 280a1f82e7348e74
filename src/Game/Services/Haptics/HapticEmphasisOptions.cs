namespace Tidemark.Game;

/// <summary>One shake with a strength and a frequency of its own.</summary>
public readonly record struct HapticEmphasisOptions([field: Authored] float Amplitude, [field: Authored] float Frequency);
