namespace Tidemark.Game;

/// <summary>The looks of the buttons and cards that offer packs.</summary>
public enum IAPStoreColorType
{
    BundleGreen = 0,
    BundleMagenta = 1,
    BundleYellow = 2,
    BundleBlue = 3,
    CoinYellow = 4,
    ItemMagenta = 5,
}
