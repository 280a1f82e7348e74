namespace Tidemark.Game;

public enum ItemsShopType
{
    None = -1,
    Sell = 0,
    Buy = 1,
}
