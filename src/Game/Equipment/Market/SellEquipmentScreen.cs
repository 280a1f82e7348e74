using System.Globalization;

namespace Tidemark.Game;

/// <summary>Buys equipment from the player, in the armory.</summary>
public sealed class SellEquipmentScreen : PopupScreen<SellEquipmentScreen, object?, object>, IGameplayScreen
{
    private const string Placement = "sell_equipment";
    private const int FewestCards = 12;
    private const int RowLength = 4;

    [Authored] private Grid _scrollGrid = null!;
    [Authored] private ShopEquipmentItemCard _cardTemplate = null!;
    [Authored] private Image _resourceIcon = null!;
    [Authored] private Text _totalCost = null!;
    [Authored] private LoomButton _sellButton = null!;

    private readonly List<ShopEquipmentItemCard> _cards = [];

    /// <summary>What the player gets for all chosen pieces.</summary>
    public int Cost
    {
        get;
        private set
        {
            field = value;
            _totalCost.Value = value.ToString(CultureInfo.InvariantCulture);
            _sellButton.SetUseful(value > 0);
        }
    }

    private static GameSaveData Save => GameSaveData.Current;

    public void Close() => Close(null);

    protected override void OnLoaded(object? parameters)
    {
        _resourceIcon.Sprite = GameSettings.Instance.GetResourceIcon(GameSettings.Instance.DailyShopPricesType);
        Cost = 0;
        var worn = Save.GetEquippedItems().Values.ToHashSet();
        foreach (var item in Save.GetInventory())
        {
            if (!worn.Contains(item.Key) && !EquipmentManager.ExcludedShopItems.Contains(item.ID) && item.Rarity != ItemRarity.Legendary)
                AddCard(item);
        }
        while (_cards.Count < FewestCards || _cards.Count % RowLength != 0)
            AddCard(null);
        _sellButton.OnClick += Sell;
        base.OnLoaded(parameters);
    }

    private void AddCard(EquipmentItem? item)
    {
        var card = World.Instantiate(_cardTemplate, _scrollGrid.Transform);
        card.Initialize(item);
        card.Pressed += _ => Choose(card);
        _cards.Add(card);
    }

    private void Choose(ShopEquipmentItemCard card)
    {
        card.IsSelected = !card.IsSelected;
        Cost += card.IsSelected ? card.Cost : -card.Cost;
    }

    private void Sell()
    {
        if (Cost > 0)
            Save.AddResource(ResourceStorage.PlayerStorageName, GameSettings.Instance.DailyShopPricesType, Cost, Placement, force: true);
        Cost = 0;
        foreach (var card in _cards.FindAll(static card => card.IsSelected && card.Cost > 0))
        {
            Save.RemoveItem(card.Item!);
            card.Initialize(null);
            card.Transform.SiblingIndex = _scrollGrid.Transform.ChildCount - 1;
        }
    }
}
