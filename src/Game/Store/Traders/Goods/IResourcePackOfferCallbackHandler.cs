namespace Tidemark.Game;

/// <summary>The cart whose load a <see cref="ResourcePackOfferButton"/> offers.</summary>
public interface IResourcePackOfferCallbackHandler
{
    /// <summary>By which the save knows when it was last emptied.</summary>
    string PackOfferID { get; }

    /// <summary>The player has earned it.</summary>
    void GiveOffer();
}
