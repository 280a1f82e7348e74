namespace Tidemark.Game;

public sealed partial class ItemsUpgradeScreen
{
    /// <summary>What two pieces must share to be merged.</summary>
    public readonly record struct UpgradeKey(string ID, ItemRarity Rarity);
}
