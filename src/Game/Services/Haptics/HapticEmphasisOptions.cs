namespace Tidemark.Game;

/// <summary>One shake of its own kind.</summary>
public readonly record struct HapticEmphasisOptions([field: Authored] float Amplitude, [field: Authored] float Frequency);
