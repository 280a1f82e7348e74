namespace Tidemark.Game;

// The products that are bundles of the store.
public static partial class IapProductIds
{
    private static readonly string[] Bundles =
    [
        "", "factorypack", "winterpack", "desertpack", "swamppack", "stonepack", "sakurapack", "starterpacknew", "middleearthpack", "stoneislandpack",
        "foodpack", "treespack", "farmerpack", "minerpack", "breederpack", "gemspack", "breederpacksale", "minerpacksale", "gemspack2", "gemspack3",
    ];

    /// <summary>Empty for what is no product.</summary>
    public static string IapProductIdByBundleType(IAPStoreBundleType type) => (int)type >= 0 && (int)type < Bundles.Length ? Bundles[(int)type] : "";

    public static IAPStoreBundleType BundleTypeByIapProductId(string? productId) =>
        string.IsNullOrWhiteSpace(productId) ? IAPStoreBundleType.None : (IAPStoreBundleType)Array.IndexOf(Bundles, productId);
}
