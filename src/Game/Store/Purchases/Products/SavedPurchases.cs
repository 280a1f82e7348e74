namespace Tidemark.Game;

/// <summary>Keeps in the save which purchases it holds, so that nothing is given twice or never, whenever the game is ended.</summary>
internal sealed class SavedPurchases : IPurchaseJournal
{
    private readonly List<StorePurchase> _ofThisRun = [];

    public SavedPurchases() => LoomGameSaveData.InstanceReplaced += HandOverAgain;

    public bool Contains(string transactionId) => GameSaveData.Current.HasTransaction(transactionId);

    public void Add(StorePurchase purchase)
    {
        _ofThisRun.Add(purchase);
        GameSaveData.Current.AddTransaction(purchase.TransactionId);
        GameSaveData.SaveSafely();
    }

    // The store has closed them. A save from the cloud that does not know them would go without what was paid, for ever.
    private void HandOverAgain()
    {
        foreach (var purchase in _ofThisRun)
        {
            if (Contains(purchase.TransactionId))
                continue;
            IapServiceHelper.OpenProductContentSafety(purchase.Product.Id, IapOperationType.UncompletedTransaction);
            GameSaveData.Current.TrackSuccessfulIAP(purchase.Product.Id);
            GameSaveData.Current.AddTransaction(purchase.TransactionId);
        }
    }
}
