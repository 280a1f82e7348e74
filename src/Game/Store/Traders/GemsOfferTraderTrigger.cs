namespace Tidemark.Game;

/// <summary>A trader who leads the player to the gold in the store. In the code, this gold is called gems.</summary>
public sealed class GemsOfferTraderTrigger : PassingOfferPoint, SpecialOfferTraderCallbackHandler
{
    private GameSaveData _save = null!;

    public override bool IsAvailable => !IsBlocked && Config is not null && IapServiceHelper.IsGemsOfferAvailable;
    public override float TimeToShow => (float)Math.Max(0, (GameSaveData.Current.GemsOfferStartTime - World.Clock.UtcNow).TotalSeconds);

    private static IAPStoreCoinSettings? Config => GameSettings.Instance.IAPStoreSettings.GetOfferGemsSettings(GameSettings.Instance.IapSettings.IAPStoreGemsId);

    public void ShowSpecialOffer() => World.Find<IStoreEntrance>()?.ShowStore("offer_traider", StoreScreen.SnappingResource.Gems);

    protected override IHoveringButton CreateButton() => ShopOfferButton.Create(ShopOfferButtonType.Gems, this, Anchor);

    protected override void OnCreated()
    {
        if (!IapServiceHelper.IsGemsOfferActive || !IapServiceHelper.IsGemsOfferAvailable)
            SceneObject.SetActive(false);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _save = GameSaveData.Current;
        _save.StoreGemsWasPurchased += OnGemsPurchased;
        ShowTrader(IsAvailable);
    }

    protected override void OnDisabled()
    {
        _save.StoreGemsWasPurchased -= OnGemsPurchased;
        base.OnDisabled();
    }

    private void OnGemsPurchased(string productId)
    {
        _save.GemsOfferStartTime = World.Clock.UtcNow.AddMinutes(GameSettings.Instance.IapSettings.GemsOfferPeriod);
        HideTrader();
    }
}
