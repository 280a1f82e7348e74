namespace Tidemark.Game;

/// <summary>When the player may be asked to rate the game.</summary>
public sealed class AppReviewServiceConfig
{
    /// <summary>Without one he may always be asked.</summary>
    public Func<bool>? ImpressionsFilter { get; set; }
}
