namespace Tidemark.Game;

/// <summary>One shake of its own kind.</summary>
public readonly record struct HapticEmphasisOptions(float Amplitude, float Frequency);
