namespace Tidemark.Game;

/// <summary>Whoever gives the goods of a <see cref="ResourceOfferButton"/>.</summary>
public interface OfferCallbackHandler
{
    /// <summary>The player has earned them.</summary>
    void GiveOffer(int amount);
}
