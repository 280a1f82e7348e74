namespace Tidemark.Game;

/// <summary>A shake that is repeated.</summary>
/// <param name="Count">How many times the device shakes in all; -1 for no limit.</param>
/// <param name="Interval">Seconds between two shakes.</param>
/// <param name="Tag">A name by which the shaking can be stopped.</param>
public readonly record struct HapticMultipleFeedbackOptions(HapticFeedbackType FeedbackType, int Count, float Interval, string? Tag = null);
