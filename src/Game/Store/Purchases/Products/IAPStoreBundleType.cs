namespace Tidemark.Game;

/// <summary>The bundles of the store. Saved by name.</summary>
public enum IAPStoreBundleType
{
    None = -1,
    StarterPack = 0,
    FactoryPack = 1,
    WinterPack = 2,
    DesertPack = 3,
    SwampPack = 4,
    StonePack = 5,
    SakuraPack = 6,
    StarterPackNew = 7,
    MiddleEarthPack = 8,
    StoneIslandPack = 9,
    FoodPack = 10,
    TreesPack = 11,
    FarmerPack = 12,
    MinerPack = 13,
    BreederPack = 14,
    GemsPack = 15,
    BreederPackSale = 16,
    MinerPackSale = 17,
    GemsPack2 = 18,
    GemsPack3 = 19,
    Count = 20,
}
