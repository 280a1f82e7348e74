namespace Tidemark.Game;

/// <summary>The settings of the purchase service.</summary>
public sealed class EngineIapConfig
{
    // What the player reads about his purchases where there is no translation.
    public const string PleaseWaitMessage = "Please wait...";
    public const string PurchaseSucceededMessage = "Purchase succeeded.";
    public const string FailedToPurchaseMessage = "Purchase failed.";
    public const string PurchaseDeferredMessage = "Deferred purchase accepted.";
    public const string SuccessfullyRestoredMessage = "Purchases successfully restored.";
    public const string NothingToRestoreMessage = "Nothing to restore.";
    public const string FailedToRestoreMessage = "Failed to restore purchases.";

    public List<ProductDeclaration> Products { get; } = [];

    /// <summary>Whether purchases that were left open are handed over later. If not, they are closed and give nothing.</summary>
    public bool ProcessUnfinishedTransactions { get; set; } = true;

    /// <summary>Not used by any store here.</summary>
    public int FakeStoreUIMode { get; set; }

    /// <summary>Without a journal, a purchase that the store reports twice is paid out twice.</summary>
    public IPurchaseJournal? Journal { get; set; }

    public ProductDeclaration AddProduct(string productId, ProductType productType)
    {
        var product = new ProductDeclaration(productId, productType);
        Products.Add(product);
        return product;
    }
}
