namespace Tidemark.Game;

/// <summary>Opens the hero's wardrobe. A mark tells of new pieces that are worth a look.</summary>
public sealed class HeroButton : ButtonWithBadge
{
    private GameSaveData? _save;

    protected override void OnEnabled()
    {
        _save = GameSaveData.Current;
        _save.NewInventoryItemsCountChanged += Show;
        Show(_save.NewCollectedItemsCount);
    }

    protected override void OnDisabled() => _save?.NewInventoryItemsCountChanged -= Show;

    private void Show(int count) => ShowBadge = count > 0 && _save!.GetInventory().Exists(item => item.IsNew && IsWorthALook(item));

    private bool IsWorthALook(EquipmentItem item) =>
        _save!.GetEquippedItem(GameSettings.Instance.GetInventoryItemType(item.ID)) is not { } worn || worn.Key == item.Key || item.CompareStatsTo(worn) > 0;
}
