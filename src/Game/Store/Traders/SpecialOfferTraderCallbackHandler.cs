namespace Tidemark.Game;

/// <summary>A trader, as seen by his button.</summary>
public interface SpecialOfferTraderCallbackHandler
{
    /// <summary>Shows the trader's offer. Called when the player presses the button.</summary>
    void ShowSpecialOffer();
}
