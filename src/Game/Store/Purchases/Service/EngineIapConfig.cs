namespace Tidemark.Game;

/// <summary>The settings of the purchase service: what the game sells, and what happens to purchases from earlier runs.</summary>
public sealed class EngineIapConfig
{
    // What the player reads while he buys something or restores his purchases, where there is no translation.
    public const string PleaseWaitMessage = "Please wait...";
    public const string PurchaseSucceededMessage = "Purchase succeeded.";
    public const string FailedToPurchaseMessage = "Purchase failed.";
    public const string PurchaseDeferredMessage = "Deferred purchase accepted.";
    public const string SuccessfullyRestoredMessage = "Purchases successfully restored.";
    public const string NothingToRestoreMessage = "Nothing to restore.";
    public const string FailedToRestoreMessage = "Failed to restore purchases.";

    public List<ProductDeclaration> Products { get; } = [];

    /// <summary>Whether purchases that an earlier run has left open are handed over now. If not, they are closed and give nothing.</summary>
    public bool ProcessUnfinishedTransactions { get; set; } = true;

    /// <summary>For a store that only simulates purchases: how it asks the tester. No store here reads this.</summary>
    public int FakeStoreUIMode { get; set; }

    /// <summary>Remembers what was handed over. Without it, a purchase that the store reports twice is paid out twice.</summary>
    public IPurchaseJournal? Journal { get; set; }

    public ProductDeclaration AddProduct(string productId, ProductType productType)
    {
        var product = new ProductDeclaration(productId, productType);
        Products.Add(product);
        return product;
    }
}
