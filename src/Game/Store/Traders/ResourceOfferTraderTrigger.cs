namespace Tidemark.Game;

/// <summary>Sells a basket of goods, and has none for a while afterwards.</summary>
public sealed class ResourceOfferTraderTrigger : PassingOfferPoint, SpecialOfferTraderCallbackHandler
{
    [Authored(IsMain = true, Names = typeof(StoreProductNames))] private string _iapProductId = "";
    [Authored] private bool _isFountainOffer;                       // can be switched off with all others at fountains
    [Authored] private Model? _ware;                                // shows what he sells
    [Authored] private LimitedResourceReceiverBase? _receiver;      // of the building to which he belongs; the one around him unless content names another

    private IAPResourceOfferSettings? _config;

    public override bool IsAvailable => IsHere && IsAllowedWithConfig && !IsFountainAndDenied;

    /// <summary>Whether his product is sold at all.</summary>
    public bool IsAllowedWithConfig => Store.IapStoreAvailable && _config is { Rewards.Count: > 0 };

    /// <summary>Whether he stands at a fountain while nothing is sold there.</summary>
    public bool IsFountainAndDenied => _isFountainOffer && !Store.FountainOfferEnabled;

    /// <summary>Whether he is back with new goods.</summary>
    public bool IsAllowedWithTimer => IsAllowedWithConfig && !IsFountainAndDenied && TimeToShow <= 0;

    /// <summary>What is in his basket.</summary>
    public IEnumerable<ResourceType> Goods => GameSettings.Instance.IAPStoreSettings.GetOfferResourcesSettings(_iapProductId)?.Rewards.Select(static reward => reward.ResourceType) ?? [];

    public override float TimeToShow =>
        Save.TryGetResourceOfferPurchaseTime(_iapProductId) is { } bought ? Cooldown.GetTimeLeft(bought, _config?.CooldownSec ?? 0) : 0;

    // He does not stand where people arrive, and goes with his own offer.
    protected override float BlockTime => 0;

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

    /// <summary>Comes or goes, as his time and the store have it.</summary>
    /// <returns>Whether he is there now.</returns>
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
        // From now on the store has it too.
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
