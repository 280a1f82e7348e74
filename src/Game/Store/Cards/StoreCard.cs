namespace Tidemark.Game;

/// <summary>The card of a product, which the player gets for watching videos.</summary>
public abstract class StoreCard : Component
{
    private const string UnknownSource = "not_specified";

    [Authored] private PurchaseProductButtonModule _purchaseButton = null!;
    [Authored] private UIFlareFx? _flareFx;

    /// <summary>Raised when the player has got the product.</summary>
    public event Action? Completed;

    public string ProductId { get => _purchaseButton.ProductId; protected set => _purchaseButton.ProductId = value; }

    /// <summary>Where the goods come from, for the statistics.</summary>
    public string RewardPlacement { get; set; } = "";

    /// <summary>What opened the screen, for the statistics.</summary>
    protected string Source { get; set => field = string.IsNullOrEmpty(value) ? UnknownSource : value; } = UnknownSource;

    protected string PressedEvent { get; set; } = "iap_store_offer_pressed";
    protected string TakenEvent { get; set; } = "iap_store_offer_taken";

    protected override void OnCreated()
    {
        _purchaseButton.PurchaseCompleted += (_, productId) => HandOver(productId);
        _purchaseButton.StateChanged += (_, state) =>
        {
            if (state == PurchaseProductButtonModule.State.Purchasing)
                AnalyticsHelper.TrackIAPOfferEvent(PressedEvent, ProductId, Source);
        };
    }

    /// <summary>Called when the player has earned the product.</summary>
    protected abstract void Give();

    /// <summary>Lets goods burst out of the hero. The store closes, so that the player sees them.</summary>
    protected void Give(IReadOnlyCollection<IReward> rewards)
    {
        if (rewards.Count == 0)
            return;
        var source = (Location.Instance?.PlayerCharacter ?? (Component)this).Transform;
        foreach (var reward in rewards)
            reward.Give(source, RewardPlacement);
        GameSession.Instance?.ForceHideStoreScreen();
    }

    protected void PlayFlare(float delay)
    {
        _flareFx?.StopFx();
        _flareFx?.PlayFx(delay);
    }

    private void HandOver(string productId)
    {
        Give();
        IapServiceHelper.OpenProductContentSafety(productId, IapOperationType.Purchase);
        AnalyticsHelper.TrackIAPOfferEvent(TakenEvent, productId, Source);
        MyGameDatasManager.Instance!.Settle(productId);
        Completed?.Invoke();
    }
}
