namespace Tidemark.Game;

// Gives equipment and tools.
public sealed partial class GameplayConsoleWindow
{
    private const float ListWidth = 420;

    /// <summary>Gives the player one item of each rarity, with random levels.</summary>
    public static void AddAllRaritiesOf(string id)
    {
        foreach (var rarity in Enum.GetValues<ItemRarity>())
            Save.CollectItem(new EquipmentItem(id, rarity, World.Current.Random.Range(1, EquipmentItem.MaxLevel + 1)), placement: "");
    }

    public static void UnlockAllInventoryItems()
    {
        foreach (var item in Settings.GetInventoryItemDescriptors())
            AddAllRaritiesOf(item.Id);
    }

    internal static void UnlockAllUpgrades()
    {
        foreach (var upgrade in Settings.GetUpgradeEconomyDescriptors())
            Save.UnlockUpgrade(upgrade.UpgradeType);
    }

    /// <summary>Gives the first level of an upgrade.</summary>
    internal static void UnlockUpgrade(UpgradeType type)
    {
        if (Settings.GetUpgradeEconomyDescriptor(type) is not null)
            Save.UnlockUpgrade(type);
    }

    private void AddItems()
    {
        this.AddSplitter();
        this.AddText("Inventory");
        var row = this.AddHorizontalLayout();
        var items = Settings.GetInventoryItemDescriptors();
        var list = row.AddStringDropdown().SetPreferredWidth(ListWidth).AddItems(items.Select(item => item.Id)).SetSelectedItemIndex(items.Count > 0 ? 0 : -1);
        row.AddButton("Unlock").Giving().SetFlexibleWidth(1).AddClickHandler(_ =>
        {
            if (list.Value is { } id)
                AddAllRaritiesOf(id);
        });
        row.AddButton("Unlock All").SetFlexibleWidth(1).AddClickHandler(static _ => UnlockAllInventoryItems());
    }

    private void AddUpgrades()
    {
        this.AddSplitter();
        this.AddText("Upgrades");
        var row = this.AddHorizontalLayout();
        var list = row.AddEnumDropdown<UpgradeType>().SetPreferredWidth(ListWidth).AddAllEnumItems().RemoveItems(UpgradeType.None, UpgradeType.Count).SetSelectedItemIndex(0);
        row.AddButton("Unlock").Giving().SetFlexibleWidth(1).AddClickHandler(_ => UnlockUpgrade(list.Value));
        row.AddButton("Unlock All").SetFlexibleWidth(1).AddClickHandler(static _ => UnlockAllUpgrades());
    }
}
