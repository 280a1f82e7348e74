namespace Tidemark.Game;

// The way into the store.
public sealed partial class GameSession : IStoreEntrance
{
    public void ShowStore() => ShowStore("iap_store_button", StoreScreen.SnappingResource.None);

    public void ShowStore(string source, StoreScreen.SnappingResource snapTo)
    {
        GameManager.Instance?.TutorialController.HideAll();
        if (!ZephkitApp.purchasesEnabled || UIScreenLayout.IsOpen<StoreScreen>())
            return;
        var save = GameSaveData.Current;
        if (GameSettings.Instance.LevelDailyMissionSetEnabled && save.CanUpdateRewardedDailyProduct())
            save.UpdateRewardedDailyProduct();
        StoreScreen.Show(new StoreScreen.Parameters(snapTo, source));
    }

    /// <summary>Closes the store, as the player has got something from it and shall see that.</summary>
    public void ForceHideStoreScreen() => UIScreenLayout.FindScreen<StoreScreen>()?.Close();

    public void ForceHideChestOfferScreen() => UIScreenLayout.FindScreen<ChestOfferScreen>()?.Close();

    /// <summary>Offers the game without adverts by itself, a moment after the player was asked what he thinks of it.</summary>
    public IEnumerator<Wait> ShowStoreNoAdsPackScreen()
    {
        yield return Wait.UnscaledSeconds(GameSettings.Instance.IapSettings.IsNoAdsForceAfterRateAppDelay);
        GameSaveData.Current.NoAdsForceAfterRateAppWasShown = true;
        if (!UIScreenLayout.IsOpen<StoreNoAdsPackScreen>())
            StoreNoAdsPackScreen.Show(new StoreNoAdsPackScreen.Parameters());
    }

    // A player who has bought gems is not told of their sale any longer.
    private void OnGemsPurchased(string productId) => GemsOfferTimer?.Finish(fire: true);
}
