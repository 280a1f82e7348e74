namespace Tidemark.Game;

/// <summary>Bars the way into a locked room, and sells the room when its turn has come.</summary>
public sealed class HomeRoomDoor : BehaviourTrigger<PlayerCharacter>
{
    [Authored] private Transform _priceAnchor = null!;
    [Authored] private Collider _trigger = null!;
    [Authored] private SceneObject? _lockCanvas;
    [Authored] private SceneObject? _priceCard;             // takes the place of the lock while the room is for sale
    [Authored] private ResourceIndicator? _priceLabel;
    [Authored] private Collider _deadZone = null!;

    private HomeShopPurchaseButton? _button;

    /// <summary>The place before the door. The furniture editor hides the hero while it is open, and does not put him here when it closes.</summary>
    public Bounds DeadZone => _deadZone.Bounds;

    private static int Price => GameSettings.Instance.GetHomeUpgradePrice(GameSaveData.Current.HomeLevel);

    /// <param name="isRoomAvailable">Whether the room is unlocked.</param>
    /// <param name="isRoomForPurchase">Whether the next level of the home opens the room.</param>
    public void UpdateState(bool isRoomAvailable, bool isRoomForPurchase)
    {
        var isForSale = isRoomForPurchase && Price > 0;
        SceneObject.SetActive(!isRoomAvailable);
        _trigger.Enabled = isForSale;
        _lockCanvas?.SetActive(!isForSale);
        _priceCard?.SetActive(isForSale);
        if (isForSale && _priceLabel is not null)
            (_priceLabel.ResourceType, _priceLabel.Count) = (ResourceType.Money, Price);
    }

    public void ShowButton()
    {
        _button ??= HomeShopPurchaseButton.Create(HomeShopPurchaseButtonType.Place, _priceAnchor, Currency.Money, Price, Purchase);
        _priceCard?.SetActive(false);
    }

    public void HideButton()
    {
        _priceCard?.SetActive(_trigger.Enabled);
        if (_button.IsAlive())
            _button.HideAndDestroy();
        _button = null;
    }

    /// <summary>Opens the room, which was paid for.</summary>
    public void Purchase()
    {
        HideButton();
        CustomVfx.Create(CustomVfxType.FxFirePoof, Transform.Position);
        CustomVfx.Create(CustomVfxType.FxStars, Transform.Position);
        FeedbacksLibrary.Instance?.BuildBuilding.Play();
        GameSaveData.Current.HomeLevel++;
    }

    protected override void OnBeginInteraction(PlayerCharacter target) => ShowButton();
    protected override void OnEndInteraction(PlayerCharacter target) => HideButton();

    protected override void OnDisabled()
    {
        base.OnDisabled();
        HideButton();
    }
}
