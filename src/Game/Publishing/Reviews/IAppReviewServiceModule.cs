namespace Tidemark.Game;

/// <summary>Asks the player to rate the game.</summary>
public interface IAppReviewServiceModule
{
    /// <summary>Whether he was ever asked.</summary>
    bool HasImpressions { get; }

    void TryRequestReview();
}
