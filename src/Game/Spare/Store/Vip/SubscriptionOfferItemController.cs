namespace Tidemark.Game;

/// <summary>Shows nothing: the store offers the subscription now.</summary>
public sealed class SubscriptionOfferItemController : SubscriptionListener
{
    [Authored] private bool _showAfterFirstOffer;

    private GameSaveData? _save;

    public static bool ShouldShowOffer => GameSettings.Instance.IsVipAvailable && SubscriptionHandler.Instance is not { HasAnySubscription: true };

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (!_showAfterFirstOffer)
            return;
        _save = GameSaveData.Current;
        _save.VipOfferShown += Refresh;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _save?.VipOfferShown -= Refresh;
    }
}
