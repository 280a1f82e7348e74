namespace Tidemark.Game;

/// <summary>What a gift is called and where its looks are.</summary>
public sealed record GiftAssetData(GiftType GiftType, string Title, string GiftItemResourcePath, string GiftBoxResourcePath)
{
    public static GiftAssetData Create(GiftType type, string title, string suffix) => new(type, title, "Gift/GiftItem_" + suffix, "Gift/GiftBox_" + suffix);
}
