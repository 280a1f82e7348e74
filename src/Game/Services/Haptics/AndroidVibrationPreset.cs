namespace Tidemark.Game;

/// <summary>How one kind of vibration feels.</summary>
/// <param name="Duration">Milliseconds.</param>
public readonly record struct AndroidVibrationPreset(long Duration, int Amplitude, bool IsLowAmplitude);
