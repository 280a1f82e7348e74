namespace Tidemark.Game;

/// <summary>Lets developers pretend that adverts were shown.</summary>
public sealed class CommonAdsService_DevBuild : CommonAdsService_Runtime, IAdsServiceDevTools
{
    public CommonAdsService_DevBuild(AdsServiceConfig? config) : base(config) =>
        SimulateInterstitialImpressions = SimulateRewardedVideoImpressions = SimulateBannerImpressions =
            LoomGameSettings.Instance.DevelopmentBuildSettings.IsAdsSimulationEnabled;

    public bool SimulateInterstitialImpressions { get; set; }
    public bool SimulateRewardedVideoImpressions { get; set; }
    public bool SimulateBannerImpressions { get; set; }

    protected override bool ControlInputAndMusic => !SimulateInterstitialImpressions && !SimulateRewardedVideoImpressions;

    protected override bool IsInterstitialAvailableImpl(string placement) => SimulateInterstitialImpressions || base.IsInterstitialAvailableImpl(placement);

    protected override void ShowInterstitialImpl(string placement, Action<IAdsImpressionResult>? callback)
    {
        if (SimulateInterstitialImpressions)
            SafetyInvokeCallback(callback, new AdsImpressionResult(isWatched: true));
        else
            base.ShowInterstitialImpl(placement, callback);
    }

    protected override bool IsRewardedVideoAvailableImpl(string placement) => SimulateRewardedVideoImpressions || base.IsRewardedVideoAvailableImpl(placement);

    protected override void ShowRewardedVideoImpl(string placement, Action<IAdsImpressionResult>? callback)
    {
        if (SimulateRewardedVideoImpressions)
            SafetyInvokeCallback(callback, new AdsImpressionResult(isWatched: true));
        else
            base.ShowRewardedVideoImpl(placement, callback);
    }

    protected override void ShowBannerImpl()
    {
        if (!SimulateBannerImpressions)
            base.ShowBannerImpl();
    }
}
