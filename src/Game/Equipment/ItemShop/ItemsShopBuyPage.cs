namespace Tidemark.Game;

/// <summary>The page of the item shop that sells equipment for coins.</summary>
public sealed class ItemsShopBuyPage : ItemsShopPage
{
    private const string Placement = "ItemsShop";
    private const string PricePlacement = "ItemsShopBuy";

    protected override bool ReloadCardsEveryLoad => true;

    public override ItemsShopType GetShopType() => ItemsShopType.Buy;

    public override void Initialize()
    {
        base.Initialize();
        MarkOwned();
    }

    protected override IReadOnlyList<EquipmentItem> GetItems() => GameSettings.Instance.GetInventoryItemsForShop();

    protected override void OnCardPressed(InventoryEquipmentItemCard card)
    {
        if (UIScreenLayout.IsOpen<ItemBuyScreen>())
            return;
        var (item, price) = (card.Item!, GetPrice(card.Item!));
        ItemBuyScreen.Show(new ItemBuyScreen.Parameters(item, Save.GetMoney() >= price, ResourceType.Money, price), result =>
        {
            if (result is { IsTryingToBuy: true })
                Buy(item);
        });
    }

    private void MarkOwned()
    {
        foreach (var card in Cards.Values)
            card.GetComponent<OwnedMark>()?.Show(Save.GetItemsCount(card.ItemID));
    }

    private void Buy(EquipmentItem item)
    {
        var price = GetPrice(item);
        if (Save.GetMoney() < price)
        {
            NotEnough.Refuse("not_enough_money_key");
            return;
        }
        Save.ChangeMoney(-price, PricePlacement);
        // The player can buy from the same card again, so each purchase hands over a copy of the item.
        Save.CollectItem(new EquipmentItem(item), Placement, ignoreTutorial: true);
        FeedbacksLibrary.Instance?.PlaySpendResource(ResourceType.Money);
        MarkOwned();
    }

    private static int GetPrice(EquipmentItem item) => GameSettings.Instance.GetEquipmentItemEconomyDescriptor(item.ID)!.GetBuyPrice(item.Rarity, item.Level) * GameSettings.Instance.ShopCoinsForGold;
}
