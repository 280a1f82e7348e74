namespace Tidemark.Game;

/// <summary>All there is to know about an item that is for sale.</summary>
public sealed class ItemInfoBuyControl : ItemInfoControl
{
    [Authored] private ResourceButtonModule _buyButton = null!;
    [Authored] private ResourceButtonView _buyButtonView = null!;

    private bool _isAvailableForPurchase;

    /// <param name="item">The piece.</param>
    /// <param name="isAvailableForPurchase">Otherwise the button takes no payment, but it still tells of the press.</param>
    /// <param name="resourceType">What it is paid with.</param>
    /// <param name="price">0 where the shop itself takes the price.</param>
    public void Initialize(EquipmentItem item, bool isAvailableForPurchase, ResourceType resourceType, int price)
    {
        _isAvailableForPurchase = isAvailableForPurchase;
        _buyButton.Initialize(resourceType, price, "");
        _buyButton.Enabled = isAvailableForPurchase;
        Initialize(item, actionKey: null);
        if (isAvailableForPurchase)
            _buyButtonView.SetActive();
        else
            _buyButtonView.SetNotAvailable();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _buyButton.SuccessPurchase += Press;
        _buyButton.NotEnough += _ => NotEnough.Resources();
        _buyButton.GetComponent<LoomButton>()!.OnClick += () =>
        {
            if (!_isAvailableForPurchase)
                Press();
        };
    }
}
