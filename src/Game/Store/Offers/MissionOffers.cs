namespace Tidemark.Game;

/// <summary>
/// What the store offers on the occasion of a mission: a pack, or a basket of goods. Some offers open by themselves in a quiet moment, some only
/// wait on the HUD for a while, and some do both.
/// </summary>
/// <param name="level">The component of the level that runs the routines, so that the offers end with the level.</param>
/// <param name="button">Shows on the HUD an offer that ends soon; null in a level without this button.</param>
internal sealed class MissionOffers(Component level, BundleOfferButtonModule? button)
{
    private const string MissionSource = "mission_manager";
    private const string ButtonSource = "iap_offer_button";

    private Routine? _offering;
    private IAPStoreBundleType _offered;                    // the pack that waits for a quiet moment

    /// <summary>Whether an offer on the HUD still has time. What is no longer sold is no longer offered either.</summary>
    public static bool IsRunning => Save.IapOfferTime > Now && GameSettings.Instance.IAPStoreSettings is var store
        && (store.GetOfferResourcesSettings(Save.IapOfferType) is not null || store.GetBundleSettingsByID(Save.IapOfferType) is not null);

    private static GameSaveData Save => GameSaveData.Current;
    private static DateTime Now => World.Current.Clock.UtcNow;
    private static bool HasStore => ZephkitApp.purchasesEnabled && GameSettings.Instance.IapSettings.IapStoreAvailable;

    /// <summary>Called when a level begins. Shows the offer on the HUD if its time still runs, from an earlier level or an earlier start of the game.</summary>
    public void Resume()
    {
        if (GameSettings.Instance.GetIapOfferConfigForMission(Save.IapMissionId ?? "") is { } offer)
        {
            var latest = Now.AddMinutes(offer.OfferTimeMinutes);
            // More time than an offer lasts can be left only after the clock was set back. Without this the offer would stay until the clock has caught up.
            if (Save.IapOfferTime > latest)
                Save.IapOfferTime = latest;
        }
        button?.Show(IsRunning);
    }

    /// <summary>Offers what belongs to a mission. Called once the player has been shown where the mission leads: when it begins, and again in each level that he enters while it lasts.</summary>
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

    /// <summary>Puts a pack into the store, and shows it in the next quiet moment.</summary>
    public void Show(IAPStoreBundleType type)
    {
        Save.StoreBundleBecomeAvailable(type);
        if (GameSettings.Instance.IAPStoreSettings.GetBundleSettings(type) is { } bundle)
            ShowWhenQuiet(type, () => StoreBundleScreen.Show(new StoreBundleScreen.Parameters(bundle, MissionSource)));
    }

    /// <param name="productId">Goods or a pack; anything else shows nothing.</param>
    /// <param name="source">What has opened the offer, for the statistics.</param>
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

    /// <summary>Called when the player sees a pack. If it still waits for a quiet moment, it no longer opens by itself: he would wonder why he sees it again.</summary>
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

    /// <summary>Whether the player has bought a product that rules this offer out, or already has its pack, which can be had only once.</summary>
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
        // An offer opens by itself only once. After that the player finds it on the HUD.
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

    /// <summary>Shows an offer in a quiet moment. It takes the place of one that still waits.</summary>
    private void ShowWhenQuiet(IAPStoreBundleType type, Action show)
    {
        _offering?.Stop();
        _offered = type;
        _offering = level.StartRoutine(Show());

        IEnumerator<Wait> Show()
        {
            yield return Wait.For(QuietMoment.AwaitNext(nameof(StoreBundleScreen)));
            // The store sells the pack too, and the player may have been there meanwhile.
            if (Save.IsStoreBundleTypeWasPurchased(type))
                yield break;
            NewOffer.Note(nameof(StoreBundleScreen));
            show();
        }
    }
}
