namespace Tidemark.Game;

/// <summary>Knows all gifts.</summary>
public static class GiftUtils
{
    private static readonly GiftAssetData[] Gifts =
    [
        GiftAssetData.Create(GiftType.TempGift1, "First Gift", "TempGift1"),
        GiftAssetData.Create(GiftType.TempGift2, "Second Gift", "TempGift2"),
    ];

    /// <exception cref="KeyNotFoundException">There is no such gift.</exception>
    public static GiftAssetData GetGiftAssetData(GiftType type) =>
        Array.Find(Gifts, gift => gift.GiftType == type) ?? throw new KeyNotFoundException($"Gift type '{type}' not found.");

    /// <exception cref="NotImplementedException">There is no such look.</exception>
    public static string GetGiftResourcePath(GiftType type, GiftViewType viewType) => viewType switch
    {
        GiftViewType.GiftBox => GetGiftAssetData(type).GiftBoxResourcePath,
        GiftViewType.GiftItem => GetGiftAssetData(type).GiftItemResourcePath,
        _ => throw new NotImplementedException($"Not implemented for gift type view '{viewType}'."),
    };
}
