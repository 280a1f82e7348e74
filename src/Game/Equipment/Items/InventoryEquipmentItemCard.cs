namespace Tidemark.Game;

/// <summary>A piece in a list of equipment. An arrow tells whether the hero would gain by it.</summary>
public sealed class InventoryEquipmentItemCard : EquipmentItemCardBase
{
    [Authored] private SceneObject _upArrow = null!;
    [Authored] private SceneObject _downArrow = null!;
    [Authored] private EquipmentSummary _summary = null!;

    /// <summary>Whether the arrow says that the hero would gain by the piece.</summary>
    public bool IsBetter => _upArrow.IsActive;

    /// <summary>The price of the piece, to compare it with pieces of other kinds.</summary>
    public int Worth => Item is { } item ? Descriptor?.GetBuyPrice(item.Rarity, item.Level) ?? 0 : 0;

    private InventoryItemEconomyDescriptor? Descriptor => GameSettings.Instance.GetEquipmentItemEconomyDescriptor(ItemID);

    /// <summary>Whether this piece has the same place on the hero as the other, and is better.</summary>
    public bool Beats(InventoryEquipmentItemCard other) =>
        Item is { } item && other.Item is { } its && Descriptor?.Type == other.Descriptor?.Type && item.CompareStatsTo(its) > 0;

    public override void Initialize(EquipmentItem? item)
    {
        base.Initialize(item);
        _summary.Initialize(Descriptor?.Boosts.ConvertAll(boost => boost.Stat));
        UpdateSummary();
        ShowArrows(0);
    }

    public void UpdateSummary()
    {
        var boosts = Descriptor?.Boosts;
        var value = boosts?.Find(boost => boost.Stat is StatType.HealthBonus or StatType.HealthRestoreBonus or StatType.AttackPowerBonus or StatType.BagBonus);
        var chance = boosts is [{ Stat: StatType.AttackCriticalChance } only] ? only.ToRoundedString(Item!.Rarity, Item.Level) + "%" : "";
        _summary.TryUpdateText(value?.ToRoundedString(Item!.Rarity, Item.Level) ?? chance);
    }

    /// <summary>Compares the piece with what the hero wears in its place.</summary>
    public void UpdateArrows()
    {
        if (Descriptor is not { } own)
            ShowArrows(0);
        else if (GameSaveData.Current.GetEquippedItem(own.Type) is { } worn)
            ShowArrows(Item!.CompareStatsTo(worn));
        else
            ShowArrows(1);
    }

    /// <summary>Compares the piece with all that the player owns for its place, worn or not.</summary>
    public void UpdateShopArrows() => ShowArrows(Descriptor is null ? 0 : Item!.CompareStatsToOwned());

    private void ShowArrows(float difference)
    {
        _upArrow.SetActive(difference > 0);
        _downArrow.SetActive(difference < 0);
    }
}
