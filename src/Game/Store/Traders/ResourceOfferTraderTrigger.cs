namespace Tidemark.Game;

/// <summary>A trader who sells a basket of goods.</summary>
public sealed class ResourceOfferTraderTrigger : PassingOfferPoint, SpecialOfferTraderCallbackHandler
{
    [Authored(IsMain = true, Names = typeof(StoreProductNames))] private string _iapProductId = "";
    [Authored] private bool _isFountainOffer;                       // whether the trader stands at a fountain
    [Authored] private Model? _ware;                                // shows what the trader sells
    [Authored] private LimitedResourceReceiverBase? _receiver;      // the site that the player pays before the trader appears; if null, it is found among the parents

    private IAPResourceOfferSettings? _config;

    public override bool IsAvailable => IsHere && IsAllowedWithConfig && !IsFountainAndDenied;

    /// <summary>Whether the trader's product is sold at all.</summary>
    public bool IsAllowedWithConfig => Store.IapStoreAvailable && _config is { Rewards.Count: > 0 };

    /// <summary>Whether the trader stands at a fountain, and the settings let nobody sell there.</summary>
    public bool IsFountainAndDenied => _isFountainOffer && !Store.FountainOfferEnabled;

    /// <summary>Whether the trader has a basket to sell now.</summary>
    public bool IsAllowedWithTimer => IsAllowedWithConfig && !IsFountainAndDenied && TimeToShow <= 0;

    /// <summary>The goods in the trader's basket.</summary>
    public IEnumerable<ResourceType> Goods => GameSettings.Instance.IAPStoreSettings.GetOfferResourcesSettings(_iapProductId)?.Rewards.Select(static reward => reward.ResourceType) ?? [];

    public override float TimeToShow =>
        Save.TryGetResourceOfferPurchaseTime(_iapProductId) is { } bought ? Cooldown.GetTimeLeft(bought, _config?.CooldownSec ?? 0) : 0;

    private static GameSaveData Save => GameSaveData.Current;
    private static GameSettings.IAPSettings Store => GameSettings.Instance.IapSettings;

    public void ShowSpecialOffer()
    {
        if (!IsAllowedWithConfig || UIScreenLayout.IsOpen<ResourceOfferScreen>())
            return;
        AnalyticsHelper.TrackIAPOfferEvent("iap_offer_pressed", _iapProductId, "offer_traider");
        Save.SpecialOfferWasShown(_iapProductId);
        ResourceOfferScreen.Show(new ResourceOfferScreen.Parameters(_config!, _isFountainOffer ? "fountain" : "offer_traider"), _ =>
        {
            if (this.IsAlive() && IsActiveAndEnabled)
                UpdateState();
        });
    }

    /// <summary>Shows the basket while there is one to sell. If the product is not sold at all, the trader is hidden too.</summary>
    /// <returns>Whether the basket is there now.</returns>
    public bool UpdateState()
    {
        if (!IsAllowedWithConfig || IsFountainAndDenied)
        {
            SceneObject.SetActive(false);
            return false;
        }
        ShowTrader(IsAllowedWithTimer);
        return IsHere;
    }

    protected override IHoveringButton CreateButton()
    {
        // From now on the store sells this product too.
        Save.SpecialOfferWasShown(_iapProductId);
        return ResourceSpecialOfferButton.Create(GameSettings.Instance.GetResourceSpecialOfferColor(_iapProductId), this, _iapProductId, Anchor);
    }

    protected override void OnCreated()
    {
        if (World.Content.Find<ModelRecipe>(_iapProductId) is { } shape)
            _ware?.Shape = shape;
        _config = GameSettings.Instance.IAPStoreSettings.GetOfferResourcesSettings(_iapProductId);
        if (!IsAllowedWithConfig || IsFountainAndDenied)
            SceneObject.SetActive(false);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _receiver ??= GetComponentInParent<UnlockableByResource>(includeInactive: true)?.Receiver;
        if (UpdateState() && _config is { ShowOnEnable: true } && Save.CanShowOnEnable(_iapProductId))
            StartRoutine(ShowByHimself());
    }

    private IEnumerator<Wait> ShowByHimself()
    {
        yield return Wait.Seconds(_config!.ShowOnEnableDelay);
        Save.WasShownOnEnable(_iapProductId);
        if (_receiver is { JustPurchased: false })
            yield break;
        yield return Wait.For(QuietMoment.Await());
        ShowSpecialOffer();
    }
}
