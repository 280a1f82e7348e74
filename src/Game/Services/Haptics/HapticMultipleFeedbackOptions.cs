namespace Tidemark.Game;

/// <summary>A shake that comes again and again.</summary>
/// <param name="FeedbackType">The shake.</param>
/// <param name="Count">How often; -1 goes on until it is stopped.</param>
/// <param name="Interval">Seconds between two of them.</param>
/// <param name="Tag">A name by which it can be stopped.</param>
public readonly record struct HapticMultipleFeedbackOptions(HapticFeedbackType FeedbackType, int Count, float Interval, string? Tag = null);
