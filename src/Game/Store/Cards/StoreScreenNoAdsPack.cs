namespace Tidemark.Game;

/// <summary>The card of the pack that ends all adverts.</summary>
public sealed class StoreScreenNoAdsPack : StoreCard
{
    [Authored] private StoreScreenBundleItem _itemTemplate = null!;
    [Authored] private Transform _itemsRoot = null!;

    private List<IReward> _rewards = [];

    public event Action? CompleteStoreNoAdsPack { add => Completed += value; remove => Completed -= value; }

    /// <param name="isStore">Whether the card lies in the store, and not on a screen of its own.</param>
    /// <param name="flareDelay">Seconds until the card shines.</param>
    public void Initialize(bool isStore, float flareDelay)
    {
        (Source, PressedEvent, TakenEvent) = isStore
            ? ("iap_store_button", "iap_store_offer_pressed", "iap_store_offer_taken")
            : ("iap_offer_button", "iap_offer_pressed", "iap_offer_taken");
        ProductId = IapProductIds.CurrentNoAds;
        if (!GameSaveData.Current.NoAdsTicketsWasAdded)
            _rewards = StoreRewards.Create(GameSettings.Instance.IAPStoreSettings.NoAdsRewards);
        foreach (var reward in _rewards)
            World.Instantiate(_itemTemplate, _itemsRoot).Initialize(reward.Sprite, reward.Amount);
        _itemsRoot.SceneObject.SetActive(_rewards.Count > 0);
        PlayFlare(flareDelay);
    }

    protected override void Give()
    {
        if (GameSaveData.Current.NoAdsTicketsWasAdded)
            return;
        Give(_rewards);
        GameSaveData.Current.NoAdsTicketsWasAdded = true;
    }
}
