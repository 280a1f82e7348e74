namespace Tidemark.Game;

/// <summary>How a line of a shop looks.</summary>
public enum ShopElementType
{
    ResourceShop = 0,
    ShellShop = 1,
}
