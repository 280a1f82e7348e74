namespace Tidemark.Game;

/// <summary>Offers the pack that ends all adverts, without the rest of the store.</summary>
public sealed class StoreNoAdsPackScreen : PopupScreen<StoreNoAdsPackScreen, StoreNoAdsPackScreen.Parameters, object>
{
    public const string RewardPlacement = "StoreNoAdsPackScreen";

    [Authored] private StoreScreenNoAdsPack _card = null!;

    protected override bool PausesGame => true;

    protected override void OnLoaded(Parameters parameters)
    {
        _card.Initialize(isStore: false, flareDelay: 0);
        _card.RewardPlacement = RewardPlacement;
        _card.CompleteStoreNoAdsPack += () => Close(null);
        base.OnLoaded(parameters);
    }

    public sealed record Parameters;
}
