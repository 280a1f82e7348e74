namespace Tidemark.Game;

/// <summary>Keeps in the save which purchases it holds, so that nothing is given twice or never, whenever the game is ended.</summary>
internal sealed class SavedPurchases : IPurchaseJournal
{
    public bool Contains(string transactionId) => GameSaveData.Current.HasTransaction(transactionId);

    public void Add(string transactionId)
    {
        GameSaveData.Current.AddTransaction(transactionId);
        GameSaveData.SaveSafely();
    }
}
