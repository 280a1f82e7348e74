namespace Tidemark.Game;

/// <summary>All there is to know about an item that is for sale.</summary>
public sealed class ItemInfoBuyControl : ItemInfoControl
{
    [Authored] private ResourceButtonModule _buyButton = null!;
    [Authored] private ResourceButtonView _buyButtonView = null!;

    /// <param name="isAvailableForPurchase">Whether the piece can be bought now. If not, the button looks locked, but can still be pressed.</param>
    /// <param name="resourceType">What the piece is paid with.</param>
    public void Initialize(EquipmentItem item, bool isAvailableForPurchase, ResourceType resourceType, int price)
    {
        _buyButton.Initialize(resourceType, price, "");
        Initialize(item, actionKey: null);
        if (isAvailableForPurchase)
            _buyButtonView.SetActive();
        else
            _buyButtonView.SetNotAvailable();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // When enabled, this module takes the price at each press. The shop takes it already, so the player would pay twice.
        _buyButton.Enabled = false;
        _buyButton.GetComponent<LoomButton>()!.OnClick += Press;
    }
}
