namespace Tidemark.Game;

/// <summary>Keeps in the save which purchases it holds, so that nothing is given twice or never, whenever the game is ended.</summary>
internal sealed class SavedPurchases : IPurchaseJournal
{
    private GameSaveData? _save = GameSaveData.Instance;

    public SavedPurchases() => LoomGameSaveData.InstanceReplaced += HandOverAgain;

    public bool Contains(string transactionId) => GameSaveData.Current.HasTransaction(transactionId);

    public void Add(StorePurchase purchase)
    {
        GameSaveData.Current.AddTransaction(purchase.TransactionId, purchase.Product.Id);
        GameSaveData.SaveSafely();
    }

    // The store has closed them. A save from the cloud that does not know them would go without what was paid, for ever.
    private void HandOverAgain()
    {
        var (old, save) = (_save, GameSaveData.Current);
        _save = save;
        if (old is null)
            return;
        foreach (var (transaction, product) in old.GetPaidProducts())
        {
            if (save.HasTransaction(transaction))
                continue;
            // A subscription that has begun goes on, and does not begin anew.
            var hasBegun = IapProductIds.IsSubscription(product) && old.SubscriptionTimestamp > 0;
            if (hasBegun)
                save.SubscriptionTimestamp = Math.Max(save.SubscriptionTimestamp, old.SubscriptionTimestamp);
            IapServiceHelper.OpenProductContentSafety(product, hasBegun ? IapOperationType.Restore : IapOperationType.UncompletedTransaction);
            save.TrackSuccessfulIAP(product);
            save.AddTransaction(transaction, product);
        }
    }
}
