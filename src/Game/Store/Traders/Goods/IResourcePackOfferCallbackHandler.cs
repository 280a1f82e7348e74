namespace Tidemark.Game;

/// <summary>The cart whose load a <see cref="ResourcePackOfferButton"/> offers.</summary>
public interface IResourcePackOfferCallbackHandler
{
    /// <summary>The id by which the save knows when the cart was last emptied.</summary>
    string PackOfferID { get; }

    /// <summary>Gives the player the load of the cart.</summary>
    void GiveOffer();
}
