namespace Tidemark.Game;

/// <summary>A button that hovers over something that the player can get in the home.</summary>
public sealed class HomeShopPurchaseButton : TypedFactoryProduct<HomeShopPurchaseButtonType>
{
    private const float Lift = 2;                           // metres over its place

    [Authored] private Group _canvasGroup = null!;
    [Authored] private TicketRewardedVideoButtonModule? _ticketRewardedVideoButtonModule;
    [Authored] private CurrencyButtonModule? _currencyButtonModule;
    [Authored] private CurrencyButtonView? _currencyButtonView;
    [Authored] private Image? _picture;                     // shows what is bought

    private Action? _purchased;

    private HoveringFace Face => field ??= new HoveringFace(this, _canvasGroup, Lift, givesWay: true);

    /// <inheritdoc cref="Initialize"/>
    public static HomeShopPurchaseButton Create(HomeShopPurchaseButtonType kind, Transform anchor, Currency currency, int price, Action purchased, string product = "")
    {
        var button = (HomeShopPurchaseButton)HomeShopPurchaseButtonFactory.Instance.Create(kind);
        button.Initialize(anchor, currency, price, purchased, product);
        return button;
    }

    /// <param name="price">For buttons that take coins.</param>
    /// <param name="product">The piece that is bought, for buttons that show it.</param>
    public void Initialize(Transform anchor, Currency currency, int price, Action purchased, string product = "")
    {
        _purchased = purchased;
        _currencyButtonModule?.Init((int)currency, price);
        _currencyButtonView?.Init((int)currency, price);
        _ticketRewardedVideoButtonModule?.Initialize();
        _picture?.Sprite = HomeScreen.GetHomePartIcon(product);
        Face.Hover(anchor);
    }

    public void Show() => Face.Show();

    public void Hide(Action? callback = null)
    {
        _purchased = null;
        Face.Hide(callback);
    }

    public void HideAndDestroy() => Hide(Destroy);

    protected override void OnCreated()
    {
        if (_ticketRewardedVideoButtonModule is { } offer)
        {
            (offer.AdsPlacement, offer.TicketPlacement) = ("pass_mfzs", "HomeShopPurchase");
            offer.TicketAdUseCompleted += OnTicketAdUseCompleted;
        }
        if (_currencyButtonModule is { } price)
        {
            price.SuccessPurchase += OnPaid;
            price.NotEnough += static _ => NotEnough.Money();
        }
    }

    protected override void OnLateUpdate() => Face.Follow();
    protected override void OnDestroyed() => World.Tweens.Kill(this);

    private void OnPaid()
    {
        // Keeps the purchase, which the button forgets if the hero walks away during the advert.
        var purchased = _purchased;
        AdsService.ShowInterstitial("ad_interstitial_upgrade_item", () =>
        {
            FeedbacksLibrary.Instance?.PlaySpendResource(ResourceType.Money);
            purchased?.Invoke();
        });
    }

    private void OnTicketAdUseCompleted(bool usedTicket, bool watched)
    {
        if (watched)
            _purchased?.Invoke();
    }
}
