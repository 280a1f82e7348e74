namespace Tidemark.Game;

// The product ids of the store's bundles, in the order of IAPStoreBundleType.
public static partial class IapProductIds
{
    private static readonly string[] Bundles =
    [
        "", FactoryPack, WinterPack, DesertPack, SwampPack, StonePack, SakuraPack, StarterPackNew, MiddleEarthPack, StoneIslandPack,
        FoodPack, TreesPack, FarmerPack, MinerPack, BreederPack, GemsPack, BreederPackSale, MinerPackSale, GemsPack2, GemsPack3,
    ];

    /// <summary>The product id of a bundle; empty for one that is not sold.</summary>
    public static string IapProductIdByBundleType(IAPStoreBundleType type) => (int)type >= 0 && (int)type < Bundles.Length ? Bundles[(int)type] : "";

    public static IAPStoreBundleType BundleTypeByIapProductId(string? productId) =>
        string.IsNullOrWhiteSpace(productId) ? IAPStoreBundleType.None : (IAPStoreBundleType)Array.IndexOf(Bundles, productId);
}
