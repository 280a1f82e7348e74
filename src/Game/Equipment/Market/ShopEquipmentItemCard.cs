using System.Globalization;

namespace Tidemark.Game;

/// <summary>A piece of equipment that the player can sell, with its price.</summary>
public sealed class ShopEquipmentItemCard : EquipmentItemCardBase
{
    [Authored] private SceneObject _costRoot = null!;
    [Authored] private Image _resourceIcon = null!;
    [Authored] private Text _costText = null!;

    public int Cost { get; private set; }

    public override void Initialize(EquipmentItem? item)
    {
        base.Initialize(item);
        var settings = GameSettings.Instance;
        Cost = item is null ? 0 : settings.GetEquipmentItemEconomyDescriptor(item.ID)?.GetSellPrice(item.Rarity, item.Level) ?? 0;
        _costRoot.SetActive(item is not null);
        _resourceIcon.Sprite = settings.GetResourceIcon(settings.DailyShopPricesType);
        _costText.Value = Cost.ToString(CultureInfo.InvariantCulture);
    }
}
