namespace Tidemark.Game;

/// <summary>Offers a game without adverts, right before some adverts.</summary>
public sealed class NoAdsScreenImpressionsHandler : IInterstitialImpressionsHandler
{
    public void HandleInterstitialImpression(IAdsImpressionHandlerContext context)
    {
        var (settings, save) = (GameSettings.Instance.NoAdsScreenSettings, GameSaveData.Current);
        var isUsedUp = settings.ImpressionsLimit >= 0 && save.NoAdsOfferImpressions >= settings.ImpressionsLimit;
        if (!settings.Enabled || isUsedUp || !Zephkit.Current.Core.HasCustomPopup(context.Placement))
        {
            context.SetResult(AdsImpressionHandlerResult.Show);
            return;
        }
        save.NoAdsOfferImpressions++;
        NoAdsScreen.Show(
            new NoAdsScreen.Params(settings.ShowNoAds, settings.Duration, IapProductIds.CurrentNoAds),
            result => context.SetResult(result is { OfferAccepted: true } ? AdsImpressionHandlerResult.Skip : AdsImpressionHandlerResult.Show));
    }
}
