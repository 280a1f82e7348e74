namespace Tidemark.Game;

/// <summary>A product as the game declares it to the stores.</summary>
public sealed class ProductDeclaration(string productId, ProductType productType, Dictionary<string, string>? storeIds = null)
{
    private const string Amazon = "AmazonApps";
    private const string GooglePlay = "GooglePlay";
    private const string AppleAppStore = "AppleAppStore";

    public string ProductId => productId;
    public ProductType ProductType => productType;

    /// <summary>The name of the product in each store.</summary>
    public Dictionary<string, string> StoreIds { get; } = storeIds ?? [];

    public ProductDeclaration AddAmazonStoreId(string id) => AddStoreId(Amazon, id);
    public ProductDeclaration AddGooglePlayStoreId(string id) => AddStoreId(GooglePlay, id);
    public ProductDeclaration AddAppleAppStoreStoreId(string id) => AddStoreId(AppleAppStore, id);

    private ProductDeclaration AddStoreId(string store, string id)
    {
        StoreIds[store] = id;
        return this;
    }
}
