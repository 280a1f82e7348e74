namespace Tidemark.Game;

/// <summary>When the player may be asked to rate the game.</summary>
public sealed class AppReviewServiceConfig
{
    /// <summary>Whether the player may be asked now; without a filter he always may.</summary>
    public Func<bool>? ImpressionsFilter { get; set; }
}
