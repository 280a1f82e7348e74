namespace Tidemark.Game;

/// <summary>The looks of the store's cards.</summary>
public enum IAPStoreColorType
{
    BundleGreen = 0,
    BundleMagenta = 1,
    BundleYellow = 2,
    BundleBlue = 3,
    CoinYellow = 4,
    ItemMagenta = 5,
}
