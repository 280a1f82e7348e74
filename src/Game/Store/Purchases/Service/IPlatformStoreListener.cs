namespace Tidemark.Game;

/// <summary>Gets the answers and reports of a store.</summary>
public interface IPlatformStoreListener
{
    void OnInitialized(IReadOnlyList<StoreProduct> products);
    void OnInitializeFailed(string reason);
    PurchaseAnswer ProcessPurchase(StorePurchase purchase);
    void OnPurchaseFailed(StoreProduct product, PurchaseFailureReason reason);
}
