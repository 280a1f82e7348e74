namespace Tidemark.Game;

/// <summary>When the player may be asked to rate the game.</summary>
public sealed class AppReviewServiceConfig
{
    /// <summary>Whether the player may be asked now.</summary>
    public Func<bool>? ImpressionsFilter { get; set; }
}
