namespace Tidemark.Game;

/// <summary>Gives the goods of a <see cref="ResourceOfferButton"/>.</summary>
public interface OfferCallbackHandler
{
    void GiveOffer(int amount);
}
