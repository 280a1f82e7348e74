namespace Tidemark.Game;

// The packs of the store that missions offer. An offer opens in a quiet moment, and may wait on the HUD for a while.
public sealed partial class GameSession
{
    private const string MissionSource = "mission_manager";
    private const string ButtonSource = "iap_offer_button";

    [Authored] private BundleOfferButtonModule? _bundleOfferButton;     // the offer that ends soon

    private Routine? _offering;
    private IAPStoreBundleType _offered;                                // the pack that waits for a quiet moment

    /// <summary>Whether the player has done his mission, and its reward waits for him.</summary>
    internal bool IsRewardWaiting => _lateReward is not null || _taskCard is { IsPerformed: true };

    private static GameSaveData Save => GameSaveData.Current;
    private static bool HasStore => ZephkitApp.purchasesEnabled && GameSettings.Instance.IapSettings.IapStoreAvailable;

    // What is no longer sold is no longer offered either.
    private bool IsOfferRunning => Save.IapOfferTime > World.Clock.UtcNow && GameSettings.Instance.IAPStoreSettings is var store
        && (store.GetOfferResourcesSettings(Save.IapOfferType) is not null || store.GetBundleSettingsByID(Save.IapOfferType) is not null);

    /// <summary>Called when a mission has begun, or goes on in this level.</summary>
    public void OnTutorialStarted(string missionId)
    {
        if (HasStore && GameSettings.Instance.GetIapOfferConfigForMission(missionId) is { IapProductId.Length: > 0 } offer && !IsOwned(offer))
            BeginOffer(offer);
        UpdateStoreScreenDailyProducts(missionId);
    }

    /// <param name="productId">Goods or a pack; anything else shows nothing.</param>
    /// <param name="source">What has opened the offer, for the statistics.</param>
    public void ShowIapOffer(string productId, string source)
    {
        if (UIScreenLayout.IsOpen<ResourceOfferScreen>() || UIScreenLayout.IsOpen<StoreBundleScreen>())
            return;
        if (source == MissionSource)
            Save.TimeOfferWasShown(productId);
        var store = GameSettings.Instance.IAPStoreSettings;
        if (store.GetOfferResourcesSettings(productId) is { } goods)
        {
            if (!GameSettings.Instance.IapSettings.IsOfferDisabledInScreen(productId))
                Save.SpecialOfferWasShown(productId);
            ResourceOfferScreen.Show(new ResourceOfferScreen.Parameters(goods, source), result => EndOffer(productId, result is { Purchased: true }));
            return;
        }
        AnalyticsHelper.TrackIAPOfferEvent("iap_offer_pressed", productId, "offer_traider");
        if (store.GetBundleSettingsByID(productId) is { } bundle)
            StoreBundleScreen.Show(new StoreBundleScreen.Parameters(bundle, source), result => EndOffer(productId, result is { Purchased: true }));
    }

    /// <summary>Puts a pack into the store, and shows it.</summary>
    public void ShowBundleOffer(IAPStoreBundleType type)
    {
        Save.StoreBundleBecomeAvailable(type);
        if (GameSettings.Instance.IAPStoreSettings.GetBundleSettings(type) is { } bundle)
            ShowWhenQuiet(type, () => StoreBundleScreen.Show(new StoreBundleScreen.Parameters(bundle, MissionSource)));
    }

    /// <summary>Drops a pack that still waits to be shown: the player has found it himself, and would wonder why it opens again.</summary>
    public void OnBundleSeen(IAPStoreBundleType type)
    {
        if (type == _offered)
            _offering?.Stop();
    }

    private static void ShowForced(Action show, string productId)
    {
        AnalyticsHelper.TrackIAPOfferEvent("iap_offer_forceshown", productId, ButtonSource);
        show();
    }

    private void PrepareOffers()
    {
        if (GameSettings.Instance.GetIapOfferConfigForMission(Save.IapMissionId ?? "") is { } offer)
        {
            var latest = World.Clock.UtcNow.AddMinutes(offer.OfferTimeMinutes);
            // More time is left only after the clock was set back, and the offer would stay for as long as that.
            if (Save.IapOfferTime > latest)
                Save.IapOfferTime = latest;
        }
        _bundleOfferButton?.Show(IsOfferRunning);
        _bundleOfferButton?.Button?.OnClick += OnIapOfferButtonClick;
    }

    /// <summary>Whether the player has this pack, however he has paid, and it can be had only once. It is not offered again.</summary>
    private bool IsOwned(IapOfferConfig offer) =>
        Save.HasSuccessfulIAPs(offer.BlockingPurchases) || Save.IsStoreBundleTypeWasPurchased(IapProductIds.BundleTypeByIapProductId(offer.IapProductId));

    private void BeginOffer(IapOfferConfig offer)
    {
        var id = offer.IapProductId;
        var type = IapProductIds.BundleTypeByIapProductId(id);
        if (IsOfferRunning && Save.IapMissionId == offer.MissionID && Save.IapOfferType == id)
        {
            if (offer.ShowForceOffer && !Save.TimeOffersWereShown.Contains(id))
                ShowWhenQuiet(type, () => ShowForced(() => ShowIapOffer(id, MissionSource), id));
            return;
        }
        if (offer.OfferTimeMinutes > 0)
        {
            (Save.IapMissionId, Save.IapOfferType, Save.IapOfferTime) = (offer.MissionID, id, World.Clock.UtcNow.AddMinutes(offer.OfferTimeMinutes));
            _bundleOfferButton?.Show(true);
        }
        // A player who comes back to the mission another day has seen the offer, and finds it on the HUD.
        if (offer.ShowOffer && !Save.TimeOffersWereShown.Contains(id))
            ShowWhenQuiet(type, () => ShowForced(() => ShowIapOffer(id, MissionSource), id));
    }

    private void EndOffer(string productId, bool isPurchased)
    {
        if (Save.IapOfferType != productId)
            return;
        if (isPurchased)
            Save.IapOfferType = "";
        else if (IsOfferRunning && this.IsAlive())
            _bundleOfferButton?.Show(true);
    }

    private void OnIapOfferButtonClick()
    {
        if (Save.IapOfferType is not { Length: > 0 } id || Eye.IsOn(Attention.Screen))
            return;
        AnalyticsHelper.TrackIAPOfferEvent("iap_offer_pressed", id, ButtonSource);
        NewOffer.Note(nameof(StoreBundleScreen));
        ShowIapOffer(id, ButtonSource);
    }

    private void OnTutorialCompleted(string missionId)
    {
        if (HasStore && GameSettings.Instance.GetBundleOfferConfigForMission(missionId) is { BundleType: not IAPStoreBundleType.None } offer)
            ShowBundleOffer(offer.BundleType);
    }

    /// <summary>Shows an offer in a quiet moment. It takes the place of one that still waits.</summary>
    private void ShowWhenQuiet(IAPStoreBundleType type, Action show)
    {
        _offering?.Stop();
        _offered = type;
        _offering = StartRoutine(Show());

        IEnumerator<Wait> Show()
        {
            yield return Wait.Until(static () => NewOffer.MayCome(nameof(StoreBundleScreen)));
            yield return Wait.For(QuietMoment.AwaitNext());
            // The store sells the pack too, and the player may have been there meanwhile.
            if (Save.IsStoreBundleTypeWasPurchased(type))
                yield break;
            NewOffer.Note(nameof(StoreBundleScreen));
            show();
        }
    }
}
