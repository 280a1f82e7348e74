namespace Tidemark.Game;

/// <summary>Notes in the save which purchases the player has got, so that he gets each one once.</summary>
internal sealed class SavedPurchases : IPurchaseJournal
{
    public bool Contains(string transactionId) => GameSaveData.Current.HasTransaction(transactionId);

    public void Add(StorePurchase purchase)
    {
        GameSaveData.Current.AddTransaction(purchase.TransactionId, purchase.Product.Id);
        GameSaveData.SaveSafely();
    }

    /// <summary>Call this before the player changes to another save, such as one from the cloud. The other save then gives him again what he has paid for in this one.</summary>
    public static void Carry(GameSaveData from, GameSaveData to)
    {
        foreach (var (transaction, product) in from.GetPaidProducts())
        {
            if (to.HasTransaction(transaction))
                continue;
            to.OweProduct(transaction, product);
            // A subscription does not begin anew in the other save.
            if (IapProductIds.IsSubscription(product))
                to.SubscriptionTimestamp = Math.Max(to.SubscriptionTimestamp, from.SubscriptionTimestamp);
        }
    }

    /// <summary>Gives the player what he has paid for in an earlier save, and has not got in this one yet.</summary>
    public static void HandOver()
    {
        var save = GameSaveData.Current;
        foreach (var (transaction, product) in save.GetPaidProducts().Where(paid => !save.HasTransaction(paid.Key)).ToArray())
        {
            var hasBegun = IapProductIds.IsSubscription(product) && save.SubscriptionTimestamp > 0;
            IapServiceHelper.OpenProductContentSafety(product, hasBegun ? IapOperationType.Restore : IapOperationType.UncompletedTransaction);
            save.TrackSuccessfulIAP(product);
            save.AddTransaction(transaction, product);
        }
    }
}
