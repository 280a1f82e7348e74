namespace Tidemark.Game;

/// <summary>Hears what a store has to say.</summary>
public interface IPlatformStoreListener
{
    void OnInitialized(IReadOnlyList<StoreProduct> products);
    void OnInitializeFailed(string reason);
    PurchaseAnswer ProcessPurchase(StorePurchase purchase);
    void OnPurchaseFailed(StoreProduct product, PurchaseFailureReason reason);
}
