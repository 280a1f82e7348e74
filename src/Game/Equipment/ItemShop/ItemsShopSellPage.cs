namespace Tidemark.Game;

/// <summary>The page of the item shop that buys equipment from the player.</summary>
public sealed class ItemsShopSellPage : ItemsShopPage
{
    private const string Placement = "ItemsShopSell";

    [Authored] private Text _priceText = null!;
    [Authored] private LoomButton _button = null!;
    [Authored] private SceneObject _invitation = null!;
    [Authored] private SceneObject _emptyNote = null!;

    private int _totalSellPrice;

    protected override bool ReloadCardsEveryLoad => false;

    public override ItemsShopType GetShopType() => ItemsShopType.Sell;

    public override void Initialize()
    {
        base.Initialize();
        _button.SceneObject.SetActive(true);
        _invitation.SetActive(true);
        ShowTotal();
    }

    public override void ResetPage()
    {
        foreach (var card in Cards.Values)
            card.IsSelected = false;
        _button.SceneObject.SetActive(false);
        _invitation.SetActive(false);
        ShowTotal();
    }

    protected override void OnCreated() => _button.OnClick += Sell;

    protected override IReadOnlyList<EquipmentItem> GetItems()
    {
        var worn = Save.GetEquippedItems().Values.ToHashSet();
        return Save.GetInventory().FindAll(item => !worn.Contains(item.Key) && item.ID != GameSettings.DefaultWeaponID && !Cards.ContainsKey(item.Key));
    }

    protected override void OnCardPressed(InventoryEquipmentItemCard card)
    {
        if (GetPrice(card) <= 0)
            return;
        card.IsSelected = !card.IsSelected;
        ShowTotal();
    }

    private void Sell()
    {
        if (_totalSellPrice <= 0)
            return;
        List<InventoryEquipmentItemCard> sold = [.. Cards.Values.Where(card => card.IsSelected)];
        Save.ChangeMoney(_totalSellPrice, Placement);
        if (HudManager.HasInstance)
            GameHudManager.Instance.SetCurrencyWithFx(Currency.Money, _totalSellPrice, Save.GetMoney, _priceText.Transform.Position);
        foreach (var card in sold)
            Save.RemoveItem(card.Item!);
        FeedbacksLibrary.Instance?.PlaySpendResource(ResourceType.Money);
        RemoveCards(sold);
        ShowTotal();
    }

    private void ShowTotal()
    {
        _totalSellPrice = Cards.Values.Where(card => card.IsSelected).Sum(GetPrice);
        _priceText.Value = AANotationNumberFormatter.Default.FormatNumber(_totalSellPrice);
        _emptyNote.SetActive(Cards.Count == 0);
    }

    /// <summary>The trader pays for the kind and rarity of a piece, not for its level.</summary>
    private static int GetPrice(InventoryEquipmentItemCard card) =>
        (GameSettings.Instance.GetEquipmentItemEconomyDescriptor(card.ItemID)?.GetSellPrice(card.Item!.Rarity, 1) ?? 0) * GameSettings.Instance.ShopCoinsForGold;
}
