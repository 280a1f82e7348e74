namespace Tidemark.Game;

/// <summary>Asks the player to rate the game.</summary>
public interface IAppReviewServiceModule
{
    /// <summary>Whether the player was ever asked.</summary>
    bool HasImpressions { get; }

    void TryRequestReview();
}
