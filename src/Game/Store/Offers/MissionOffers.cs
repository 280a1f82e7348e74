namespace Tidemark.Game;

/// <summary>What the store offers on the occasion of a mission: a pack, or a basket of goods.</summary>
/// <param name="level">Runs the routines, so that they end with the level.</param>
/// <param name="button">The offer's button on the HUD; null in a level without one.</param>
internal sealed class MissionOffers(Component level, BundleOfferButtonModule? button)
{
    private const string MissionSource = "mission_manager";
    private const string ButtonSource = "iap_offer_button";

    private Routine? _offering;
    private IAPStoreBundleType _offered;                    // the pack that _offering shows

    /// <summary>Whether the player can still take the offer of limited time.</summary>
    public static bool IsRunning => Save.IapOfferTime > Now && GameSettings.Instance.IAPStoreSettings is var store
        && (store.GetOfferResourcesSettings(Save.IapOfferType) is not null || store.GetBundleSettingsByID(Save.IapOfferType) is not null);

    private static GameSaveData Save => GameSaveData.Current;
    private static DateTime Now => World.Current.Clock.UtcNow;
    private static bool HasStore => ZephkitApp.purchasesEnabled && GameSettings.Instance.IapSettings.IapStoreAvailable;

    /// <summary>Called when a level begins, as an earlier offer may still run.</summary>
    public void Resume()
    {
        if (GameSettings.Instance.GetIapOfferConfigForMission(Save.IapMissionId ?? "") is { } offer)
        {
            var latest = Now.AddMinutes(offer.OfferTimeMinutes);
            // If the clock was set back, the offer would otherwise stay for too long.
            if (Save.IapOfferTime > latest)
                Save.IapOfferTime = latest;
        }
        button?.Show(IsRunning);
    }

    /// <summary>May be called again for the same mission, such as in another level.</summary>
    public void OnMissionStarted(string missionId)
    {
        if (HasStore && GameSettings.Instance.GetIapOfferConfigForMission(missionId) is { IapProductId.Length: > 0 } offer && !IsOwned(offer))
            Begin(offer);
    }

    public void OnMissionCompleted(string missionId)
    {
        if (HasStore && GameSettings.Instance.GetBundleOfferConfigForMission(missionId) is { BundleType: not IAPStoreBundleType.None } offer)
            Show(offer.BundleType);
    }

    /// <summary>Puts a pack into the store, and shows it in a quiet moment.</summary>
    public void Show(IAPStoreBundleType type)
    {
        Save.StoreBundleBecomeAvailable(type);
        if (GameSettings.Instance.IAPStoreSettings.GetBundleSettings(type) is { } bundle)
            ShowWhenQuiet(type, () => StoreBundleScreen.Show(new StoreBundleScreen.Parameters(bundle, MissionSource)));
    }

    /// <param name="productId">A basket of goods or a pack.</param>
    /// <param name="source">What has opened the offer.</param>
    public void Show(string productId, string source)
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
            ResourceOfferScreen.Show(new ResourceOfferScreen.Parameters(goods, source), result => End(productId, result is { Purchased: true }));
            return;
        }
        AnalyticsHelper.TrackIAPOfferEvent("iap_offer_pressed", productId, "offer_traider");
        if (store.GetBundleSettingsByID(productId) is { } bundle)
            StoreBundleScreen.Show(new StoreBundleScreen.Parameters(bundle, source), result => End(productId, result is { Purchased: true }));
    }

    /// <summary>Called when the player sees a pack, so that the same pack does not open by itself right afterwards.</summary>
    public void OnSeen(IAPStoreBundleType type)
    {
        if (type == _offered)
            _offering?.Stop();
    }

    /// <summary>Opens the offer that waits on the HUD.</summary>
    public void Reopen()
    {
        if (Save.IapOfferType is not { Length: > 0 } id || Eye.IsOn(Attention.Screen))
            return;
        AnalyticsHelper.TrackIAPOfferEvent("iap_offer_pressed", id, ButtonSource);
        NewOffer.Note(nameof(StoreBundleScreen));
        Show(id, ButtonSource);
    }

    /// <summary>Whether the player has bought the pack, or another product that rules the offer out.</summary>
    private static bool IsOwned(IapOfferConfig offer) =>
        Save.HasSuccessfulIAPs(offer.BlockingPurchases) || Save.IsStoreBundleTypeWasPurchased(IapProductIds.BundleTypeByIapProductId(offer.IapProductId));

    private void Begin(IapOfferConfig offer)
    {
        var id = offer.IapProductId;
        var isNew = !IsRunning || Save.IapMissionId != offer.MissionID || Save.IapOfferType != id;
        if (isNew && offer.OfferTimeMinutes > 0)
        {
            (Save.IapMissionId, Save.IapOfferType, Save.IapOfferTime) = (offer.MissionID, id, Now.AddMinutes(offer.OfferTimeMinutes));
            button?.Show(true);
        }
        // The offer for the start of a mission opens by itself only once.
        if (Save.TimeOffersWereShown.Contains(id) || !(isNew ? offer.ShowOffer : offer.ShowForceOffer))
            return;
        ShowWhenQuiet(IapProductIds.BundleTypeByIapProductId(id), () =>
        {
            AnalyticsHelper.TrackIAPOfferEvent("iap_offer_forceshown", id, ButtonSource);
            Show(id, MissionSource);
        });
    }

    private void End(string productId, bool isPurchased)
    {
        if (Save.IapOfferType != productId)
            return;
        if (isPurchased)
            Save.IapOfferType = "";
        else if (IsRunning && level.IsAlive())
            button?.Show(true);
    }

    /// <summary>Shows an offer in a quiet moment. An earlier offer that still waits is dropped.</summary>
    private void ShowWhenQuiet(IAPStoreBundleType type, Action show)
    {
        _offering?.Stop();
        _offered = type;
        _offering = level.StartRoutine(Show());

        IEnumerator<Wait> Show()
        {
            yield return Wait.For(QuietMoment.AwaitNext(nameof(StoreBundleScreen)));
            // The player may have bought the pack in the store meanwhile.
            if (Save.IsStoreBundleTypeWasPurchased(type))
                yield break;
            NewOffer.Note(nameof(StoreBundleScreen));
            show();
        }
    }
}
