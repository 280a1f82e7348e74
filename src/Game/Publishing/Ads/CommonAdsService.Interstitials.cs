namespace Tidemark.Game;

// Adverts that interrupt the player. Not used in this edition, see ShowInterstitial.
public abstract partial class CommonAdsService
{
    internal void RequestInterstitial(string placement, Action<IAdsImpressionResult>? callback)
    {
        if (!IsInterstitialAvailable(placement))
        {
            SafetyInvokeCallback(callback, new AdsImpressionResult(AdsImpressionResultCode.AdsNotAvailable));
            return;
        }
        var context = new AdsImpressionHandlerContext(placement, callback, ShowInterstitialProc, SkipInterstitialProc);
        if (InterstitialImpressionsHandler is { } handler)
            handler.HandleInterstitialImpression(context);
        else
            context.SetResult(AdsImpressionHandlerResult.Show);
    }

    private void ShowInterstitialProc(string placement, Action<IAdsImpressionResult>? callback)
    {
        var goOn = HoldInputAndMusic();
        ShowInterstitialImpl(placement, result =>
        {
            goOn();
            Finish(callback, result);
        });
    }

    private void SkipInterstitialProc(string placement, Action<IAdsImpressionResult>? callback) =>
        Finish(callback, new AdsImpressionResult(AdsImpressionResultCode.Aborted));

    private void Finish(Action<IAdsImpressionResult>? callback, IAdsImpressionResult result)
    {
        SafetyInvokeCallback(callback, result);
        SafetyInvokeCallback(InterstitialImpressionCompleted, result);
    }
}
