namespace Tidemark.Game;

/// <summary>Gives the goods of a <see cref="ResourceOfferButton"/>.</summary>
public interface OfferCallbackHandler
{
    /// <summary>Gives the player the goods, which he has earned.</summary>
    void GiveOffer(int amount);
}
