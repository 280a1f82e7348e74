namespace Tidemark.Game;

/// <summary>A trader who sells a pack of the store.</summary>
public sealed class SpecialOfferTraderTrigger : OfferPoint, SpecialOfferTraderCallbackHandler
{
    [Authored(IsMain = true)] private IAPStoreBundleType _bundleType = IAPStoreBundleType.None;
    [Authored] private SceneObject? _trader;
    [Authored] private bool _showButton = true;                     // if false, the offer opens by itself when the hero comes near
    [Authored] private bool _isFountainOffer;                       // the trader rests each time the player has seen his offer
    [Authored] private bool _isOfferWithCooldown;                   // the trader rests after each purchase, if his pack can be bought again
    [Authored] private EntityId? _entityId;
    [Authored] private Model? _ware;                                // shows what the trader sells
    [Authored] private LimitedResourceReceiverBase? _receiver;      // the site that the player pays before the trader appears; if null, it is found among the parents

    private GameSaveData _save = null!;
    private IAPStoreBundleSettings? _config;
    private Routine? _showing;
    private Routine? _resting;
    private bool _isActive;

    public override bool IsAvailable => !IsBlocked && _isActive && _config is not null && !IsBlockedByCooldown;

    /// <summary>Whether the player can still buy the pack.</summary>
    public bool IsBundleShouldBeVisible => !_save.IsStoreBundleTypeWasPurchased(_bundleType) || !Store.IapStorePackOneUseEnable && !Store.IapStorePackOneUseForced.Contains(_bundleType);

    public bool IsBlockedByCooldown =>
        _isFountainOffer && !_save.IsFountainResourceOfferAvailable(_entityId?.Id) || _isOfferWithCooldown && !_save.IsIAPResourceOfferAvailable(_bundleType);

    private static GameSettings.IAPSettings Store => GameSettings.Instance.IapSettings;

    private bool IsSwitchedOff => _isFountainOffer && !Store.FountainOfferEnabled;

    public void ShowSpecialOffer()
    {
        if (_config is null || UIScreenLayout.IsOpen<StoreBundleScreen>())
            return;
        AnalyticsHelper.TrackIAPOfferEvent("iap_offer_pressed", IapProductIds.IapProductIdByBundleType(_bundleType), "offer_traider");
        StoreBundleScreen.Show(new StoreBundleScreen.Parameters(_config, _isFountainOffer ? "fountain" : "offer_traider"));
        if (!_isFountainOffer)
            return;
        _save.UpdateLastFountainResourceOfferTime(_entityId?.Id);
        _resting?.Stop();
        _resting = StartRoutine(Rest());
    }

    public void HideSpecialOffer() => UIScreenLayout.FindScreen<StoreBundleScreen>()?.Close();

    /// <summary>Notes that the player has bought the pack.</summary>
    public void PurchaseAndStartCooldown() => _save.StoreBundleWasPurchased(_bundleType);

    /// <summary>Lets the trader show his ware once he has something to offer.</summary>
    public void StartShow()
    {
        _showing?.Stop();
        _showing = StartRoutine(Show());
    }

    public void ShowTrader(bool isActive = true)
    {
        _isActive = isActive && ZephkitApp.purchasesEnabled && Store.IapStoreAvailable && IsBundleShouldBeVisible && !IsBlockedByCooldown;
        if (_trader is not null && _trader.IsActive != _isActive)
        {
            _trader.SetActive(_isActive);
            World.Find<Ground>()?.NoteChange();
        }
        if (_isActive)
            _save.StoreBundleBecomeAvailable(_bundleType);
    }

    protected override IHoveringButton CreateButton() => SpecialOfferButton.Create(_config!.ColorType, this, _bundleType, Anchor);

    protected override void OnCreated()
    {
        if (World.Content.Find<ModelRecipe>(_bundleType.ToString()) is { } shape)
            _ware?.Shape = shape;
        _config = GameSettings.Instance.IAPStoreSettings.GetBundleSettings(_bundleType);
        if (IsSwitchedOff)
            SceneObject.SetActive(false);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _save = GameSaveData.Current;
        _save.StoreBecomeAvailable += Reconsider;
        _save.StoreBundleWasPurchase += OnBundlePurchased;
        _receiver ??= GetComponentInParent<UnlockableByResource>(includeInactive: true)?.Receiver;
        StartShow();
    }

    protected override void OnDisabled()
    {
        _save.StoreBecomeAvailable -= Reconsider;
        _save.StoreBundleWasPurchase -= OnBundlePurchased;
        base.OnDisabled();
    }

    protected override void OnBeginInteraction(ResourceCollector target)
    {
        if (_showButton)
            base.OnBeginInteraction(target);
        else if (IsAvailable)
            ShowSpecialOffer();
    }

    protected override void OnEndInteraction(ResourceCollector target)
    {
        base.OnEndInteraction(target);
        if (!_showButton)
            HideSpecialOffer();
    }

    private IEnumerator<Wait> Show()
    {
        _ware?.SceneObject.SetActive(true);
        if (IsBlockedByCooldown || IsBlocked)
        {
            ShowTrader(false);
            yield return Wait.Until(() => !IsBlockedByCooldown && !IsBlocked);
        }
        ShowTrader();
        if (_config is not { ShowOnEnable: true } || !_save.CanShowOnEnable(_bundleType))
            yield break;
        yield return Wait.Until(() => IsAvailable);
        yield return Wait.Seconds(_config.ShowOnEnableDelay);
        _save.WasShownOnEnable(_bundleType);
        if (_receiver is { JustPurchased: false })
            yield break;
        yield return Wait.For(QuietMoment.Await());
        ShowSpecialOffer();
    }

    /// <summary>The trader puts his ware away when the hero has left, so that nobody wonders why he offers nothing.</summary>
    private IEnumerator<Wait> Rest()
    {
        yield return Wait.Until(() => Targets.Count == 0);
        _ware?.SceneObject.SetActive(!IsBlockedByCooldown);
        yield return Wait.Until(() => !IsBlockedByCooldown);
        _ware?.SceneObject.SetActive(true);
    }

    private void Reconsider() => ShowTrader();

    private void OnBundlePurchased(IAPStoreBundleType type)
    {
        if (type != _bundleType)
            return;
        HideButton();
        if (_isOfferWithCooldown)
            StartShow();
        else
            ShowTrader();
    }
}
