namespace Tidemark.Game;

/// <summary>A piece of equipment in the daily shop, with its price.</summary>
public sealed class ShopItemView : Component
{
    private const string Placement = "DailyItemsShop";

    [Authored] private InventoryEquipmentItemCard _itemCard = null!;
    [Authored] private ResourceButtonModule _buyButton = null!;
    [Authored] private ResourceButtonView _buttonView = null!;
    [Authored] private SceneObject _soldShade = null!;

    private DailyShopItem _item = null!;
    private ResourceType _resourceType;
    private int _price;

    public event Action? Purchased;

    /// <summary>Raised when the player leaves the shop to get gold.</summary>
    public event Action? CloseScreen;

    private static GameSaveData Save => GameSaveData.Current;

    private int Stash => Save.GetResource(ResourceStorage.PlayerStorageName, _resourceType);

    public void Init(DailyShopItem item, ResourceType resourceType, int playersStash)
    {
        (_item, _resourceType) = (item, resourceType);
        _price = GameSettings.Instance.GetEquipmentItemEconomyDescriptor(item.Item.ID)?.GetBuyPrice(item.Item.Rarity, item.Item.Level) ?? 0;
        _itemCard.Initialize(item.Item);
        _buyButton.Initialize(resourceType, _price, Placement);
        UpdateAvailabilityState(playersStash);
    }

    /// <param name="playersStash">How much the player has of the resource that pays for the piece.</param>
    public void UpdateAvailabilityState(int playersStash)
    {
        _itemCard.UpdateShopArrows();
        _soldShade.SetActive(_item.IsSold);
        _buyButton.Button!.IsInteractable = !_item.IsSold;
        if (_item.IsSold)
            _buttonView.SetSold();
        else if (playersStash >= _price)
            _buttonView.SetActive();
        else
            _buttonView.SetNotAvailable();
    }

    protected override void OnCreated()
    {
        _itemCard.Pressed += _ => ShowDetails();
        _buyButton.SuccessPurchase += HandOver;
        _buyButton.NotEnough += _ => ShowWayToMore();
    }

    private void ShowDetails()
    {
        if (UIScreenLayout.IsOpen<ItemBuyScreen>())
            return;
        _itemCard.IsSelected = true;
        var offer = _item;
        ItemBuyScreen.Show(new ItemBuyScreen.Parameters(offer.Item, !offer.IsSold && Stash >= _price, _resourceType, _price), result =>
        {
            _itemCard.IsSelected = false;
            // A new day may have replaced the offer while the player looked at it.
            if (result is { IsTryingToBuy: true } && offer == _item && !offer.IsSold)
                Buy();
        });
    }

    private void Buy()
    {
        if (Stash < _price)
        {
            ShowWayToMore();
            return;
        }
        Save.RemoveResource(ResourceStorage.PlayerStorageName, _resourceType, _price, Placement);
        HandOver();
    }

    private void HandOver()
    {
        _item.IsSold = true;
        _item.Item.IsNew = true;
        Save.CollectItem(_item.Item, Placement, ignoreTutorial: true);
        Save.TrackEquipmentBought();
        FeedbacksLibrary.Instance?.PlaySpendResource(ResourceType.Money);
        Purchased?.Invoke();
    }

    private void ShowWayToMore() => NotEnough.Gems(isLeaving =>
    {
        if (isLeaving)
            CloseScreen?.Invoke();
    });
}
