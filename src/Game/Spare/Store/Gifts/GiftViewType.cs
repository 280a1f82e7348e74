namespace Tidemark.Game;

/// <summary>The looks of a gift.</summary>
public enum GiftViewType
{
    GiftItem = 0,
    GiftBox = 1,
}
