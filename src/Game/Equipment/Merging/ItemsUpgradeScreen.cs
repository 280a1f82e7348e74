namespace Tidemark.Game;

/// <summary>The anvil: three pieces of one kind and rarity become a better one, for a price.</summary>
public sealed partial class ItemsUpgradeScreen : PopupScreen<ItemsUpgradeScreen, ItemsUpgradeScreen.Input, object>, IGameplayScreen
{
    private const string Placement = "ItemUpgrade";

    [Authored] private List<InventoryEquipmentItemCard> _sourceItemsView = [];
    [Authored] private List<SceneObject> _sourceEmptySlots = [];
    [Authored] private InventoryEquipmentItemCard _resultItemView = null!;
    [Authored] private SceneObject _resultEmptySlot = null!;
    [Authored] private LoomButton _previousItemButton = null!;
    [Authored] private LoomButton _nextItemButton = null!;
    [Authored] private LoomButton _upgradeItemButton = null!;

    private readonly List<Upgrade> _upgrades = [];
    private int _idx;

    private static GameSaveData Save => GameSaveData.Current;

    public void Close() => Close(null);

    protected override void OnLoaded(Input parameters)
    {
        foreach (var card in _sourceItemsView.Append(_resultItemView))
            card.Pressed += ShowInfo;
        _previousItemButton.OnClick += () => Turn(-1);
        _nextItemButton.OnClick += () => Turn(1);
        _upgradeItemButton.OnClick += Merge;
        CollectUpgrades();
        ChooseBestOption();
        ShowCurrent();
        base.OnLoaded(parameters);
    }

    private static void ShowInfo(EquipmentItemCardBase card)
    {
        if (!UIScreenLayout.IsOpen<ItemInfoScreen>())
            ItemInfoScreen.Show(new ItemInfoScreen.Parameters(card.Item!));
    }

    private void CollectUpgrades()
    {
        var groups = Save.GetInventory()
            .Where(item => item.Rarity != ItemRarity.Legendary && !EquipmentManager.ExcludedShopItems.Contains(item.ID)
                && GameSettings.Instance.GetEquipmentItemEconomyDescriptor(item.ID) is not null)
            .GroupBy(item => new UpgradeKey(item.ID, item.Rarity));
        _upgrades.AddRange(groups.Select(group => new Upgrade([.. group])));
        Sort();
    }

    private void Sort()
    {
        var sorted = _upgrades.OrderByDescending(upgrade => upgrade.SourceItems.Count).ToList();
        _upgrades.Clear();
        _upgrades.AddRange(sorted);
    }

    private void ChooseBestOption()
    {
        var best = _upgrades.FindIndex(upgrade => upgrade.HasEnoughItems && upgrade.IsAffordable);
        _idx = best >= 0 ? best : _idx;
    }

    private void Turn(int step)
    {
        _idx = (_idx + step + _upgrades.Count) % _upgrades.Count;
        ShowCurrent();
    }

    private void Merge()
    {
        if (_idx >= _upgrades.Count || _upgrades[_idx] is not { HasPrice: true, HasEnoughItems: true } upgrade)
        {
            NotEnough.Refuse("not_enough_equipment_key");
            return;
        }
        if (!upgrade.IsAffordable)
        {
            NotEnough.Resources();
            return;
        }
        foreach (var part in upgrade.Price!)
            Save.RemoveResource(ResourceStorage.PlayerStorageName, part.Type, part.Amount, Placement);
        var (before, merged) = (upgrade.Key, upgrade.SourceItems[0]);
        GameEventLog.Log(GameEventType.UpgradeEquipment, merged.ID, "");
        Regroup(upgrade, before, upgrade.Execute());
        Save.TrackEquipmentUpgrade();
        AnalyticsHelper.EquipmentUpgraded(merged);
        _idx = Math.Clamp(_idx, 0, Math.Max(0, _upgrades.Count - 1));
        if (_upgrades.Count > 0 && _upgrades[_idx] is not { HasEnoughItems: true, IsAffordable: true })
            ChooseBestOption();
        ShowMerge();
    }

    /// <summary>Updates the list after a merge. The new piece joins others like it, and spare pieces of the old rarity remain in the list.</summary>
    private void Regroup(Upgrade upgrade, UpgradeKey before, bool canGoOn)
    {
        if (canGoOn)
            _upgrades.RemoveAll(other => other != upgrade && other.Key == upgrade.Key);
        else
            _upgrades.Remove(upgrade);
        var rest = Save.GetInventory().FindAll(item => item.ID == before.ID && item.Rarity == before.Rarity);
        if (rest.Count > 0)
            _upgrades.Add(new Upgrade(rest));
        Sort();
    }

    public sealed record Input;
}
