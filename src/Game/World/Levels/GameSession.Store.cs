namespace Tidemark.Game;

// The way into the store, and what missions offer from it.
public sealed partial class GameSession : IStoreEntrance
{
    [Authored] private BundleOfferButtonModule? _bundleOfferButton;     // shows an offer that ends soon

    internal MissionOffers Offers => field ??= new MissionOffers(this, _bundleOfferButton);

    public void ShowStore() => ShowStore("iap_store_button", StoreScreen.SnappingResource.None);

    public void ShowStore(string source, StoreScreen.SnappingResource snapTo)
    {
        GameManager.Instance?.TutorialController.HideAll();
        if (!ZephkitApp.purchasesEnabled || UIScreenLayout.IsOpen<StoreScreen>())
            return;
        DailyProducts.RenewRewarded();
        StoreScreen.Show(new StoreScreen.Parameters(snapTo, source));
    }

    /// <summary>Closes the store, so that the player sees the goods that he has just got.</summary>
    public void ForceHideStoreScreen() => UIScreenLayout.FindScreen<StoreScreen>()?.Close();

    public void ForceHideChestOfferScreen() => UIScreenLayout.FindScreen<ChestOfferScreen>()?.Close();

    public void ShowIapOffer(string productId, string source) => Offers.Show(productId, source);
    public void ShowBundleOffer(IAPStoreBundleType type) => Offers.Show(type);
    public void UpdateStoreScreenDailyProducts(string missionId) => DailyProducts.Renew(missionId);

    /// <inheritdoc cref="DailyProductsCalculator.FindMissing"/>
    public static List<GameSettings.ResourceSet> GetSortedResourceRequirements(
        IReadOnlyDictionary<ResourceType, int> requirements, IEnumerable<ResourceType> priority, bool removePlayerAmounts) =>
        DailyProductsCalculator.FindMissing(requirements, priority, removePlayerAmounts);

    /// <summary>Called after the game has shown the player the goal of a mission.</summary>
    public void OnTutorialStarted(string missionId)
    {
        Offers.OnMissionStarted(missionId);
        UpdateStoreScreenDailyProducts(missionId);
    }

    /// <summary>Offers the game without adverts, after the time in the settings. Nothing calls this at present.</summary>
    public IEnumerator<Wait> ShowStoreNoAdsPackScreen()
    {
        yield return Wait.UnscaledSeconds(GameSettings.Instance.IapSettings.IsNoAdsForceAfterRateAppDelay);
        GameSaveData.Current.NoAdsForceAfterRateAppWasShown = true;
        if (!UIScreenLayout.IsOpen<StoreNoAdsPackScreen>())
            StoreNoAdsPackScreen.Show(new StoreNoAdsPackScreen.Parameters());
    }

    private void OnIapOfferButtonClick() => Offers.Reopen();
    private void OnTutorialCompleted(string missionId) => Offers.OnMissionCompleted(missionId);

    // Takes the countdown of the offer for gems off the HUD.
    private void OnGemsPurchased(string productId) => GemsOfferTimer?.Finish(fire: true);
}
