namespace Tidemark.Game;

/// <summary>The title of a gift, and the prefabs that show it.</summary>
public sealed record GiftAssetData(GiftType GiftType, string Title, string GiftItemResourcePath, string GiftBoxResourcePath)
{
    public static GiftAssetData Create(GiftType type, string title, string suffix) => new(type, title, "Gift/GiftItem_" + suffix, "Gift/GiftBox_" + suffix);
}
