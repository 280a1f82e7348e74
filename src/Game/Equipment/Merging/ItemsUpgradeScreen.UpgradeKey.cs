namespace Tidemark.Game;

public sealed partial class ItemsUpgradeScreen
{
    /// <summary>Only pieces with the same key can be merged.</summary>
    public readonly record struct UpgradeKey(string ID, ItemRarity Rarity);
}
