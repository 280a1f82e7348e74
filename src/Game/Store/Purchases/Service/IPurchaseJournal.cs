namespace Tidemark.Game;

/// <summary>Knows which purchases the player has got. It belongs to the same file as what he got, so that both are kept or lost together.</summary>
public interface IPurchaseJournal
{
    bool Contains(string transactionId);

    /// <summary>Writes it down for good.</summary>
    void Add(StorePurchase purchase);
}
