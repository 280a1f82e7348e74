namespace Tidemark.Game;

/// <summary>Knows which purchases the player has got. It lies in the same file as his goods, so that both are kept or lost together.</summary>
public interface IPurchaseJournal
{
    bool Contains(string transactionId);

    void Add(StorePurchase purchase);
}
