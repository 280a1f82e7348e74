namespace Tidemark.Game;

/// <summary>The parts of the store to which a trader in the level leads.</summary>
public enum ShopOfferButtonType
{
    Gems = 0,
    VIP = 1,
}
