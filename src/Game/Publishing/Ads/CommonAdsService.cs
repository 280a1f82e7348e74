namespace Tidemark.Game;

/// <summary>The rules for adverts, whichever module shows them. Adverts that would interrupt the player are not shown: the game goes on at once.</summary>
public abstract partial class CommonAdsService(AdsServiceConfig? config) : IAdsService
{
    private bool _isPlayingAds;

    public event Action<IAdsImpressionResult>? InterstitialImpressionCompleted;
    public event Action<IAdsImpressionResult>? RewardedVideoImpressionCompleted;

    protected IInterstitialAdsFilter? InterstitialFilter { get; } = config?.InterstitialFilter;
    protected IInterstitialImpressionsHandler? InterstitialImpressionsHandler { get; } = config?.InterstitialImpressionsHandler;
    protected IRewardedVideoAdsFilter? RewardedVideoFilter { get; } = config?.RewardedVideoFilter;
    protected IBannerAdsFilter? BannerFilter { get; } = config?.BannerFilter;

    /// <summary>Whether the player's input and the music are off while an advert runs.</summary>
    protected virtual bool ControlInputAndMusic => true;

    private static bool IsInputEnabled
    {
        get => UserInputService.Instance?.IsEnabled ?? true;
        set => UserInputService.Instance?.IsEnabled = value;
    }

    private static bool IsMusicEnabled
    {
        get => ServiceNullableSingleton<IAudioService>.Instance?.MuteMusic != true;
        set => ServiceNullableSingleton<IAudioService>.Instance?.MuteMusic = !value;
    }

    public bool IsInterstitialAvailable(string placement) =>
        InterstitialFilter?.IsInterstitialAllowed(placement) != false && IsInterstitialAvailableImpl(placement);

    public void ShowInterstitial(string placement, Action<IAdsImpressionResult>? callback) =>
        SafetyInvokeCallback(callback, new AdsImpressionResult(AdsImpressionResultCode.Ok));

    public bool IsRewardedVideoAvailable(string placement) =>
        RewardedVideoFilter?.IsRewardedVideoAllowed(placement) != false && IsRewardedVideoAvailableImpl(placement);

    public void ShowRewardedVideo(string placement, Action<IAdsImpressionResult>? callback)
    {
        if (_isPlayingAds)
        {
            SafetyInvokeCallback(callback, new AdsImpressionResult(AdsImpressionResultCode.ConcurentOperationDenied));
            return;
        }
        if (!IsRewardedVideoAvailable(placement))
        {
            SafetyInvokeCallback(callback, new AdsImpressionResult(AdsImpressionResultCode.AdsNotAvailable));
            return;
        }
        _isPlayingAds = true;
        var goOn = HoldInputAndMusic();
        ShowRewardedVideoImpl(placement, result =>
        {
            goOn();
            _isPlayingAds = false;
            SafetyInvokeCallback(callback, result);
            SafetyInvokeCallback(RewardedVideoImpressionCompleted, result);
        });
    }

    /// <summary>Without a filter no banner is shown.</summary>
    public void ShowBanner()
    {
        if (BannerFilter?.IsBannerAllowed() == true)
            ShowBannerImpl();
    }

    public void HideBanner() => HideBannerImpl();

    /// <summary>Finds the modules that show the adverts.</summary>
    internal virtual void Run(IAppHost host) { }

    protected abstract bool IsInterstitialAvailableImpl(string placement);
    protected abstract void ShowInterstitialImpl(string placement, Action<IAdsImpressionResult>? callback);
    protected abstract bool IsRewardedVideoAvailableImpl(string placement);
    protected abstract void ShowRewardedVideoImpl(string placement, Action<IAdsImpressionResult>? callback);
    protected abstract void ShowBannerImpl();
    protected abstract void HideBannerImpl();

    /// <summary>Runs a callback, and logs its errors so that the game goes on.</summary>
    protected static void SafetyInvokeCallback(Action<IAdsImpressionResult>? callback, IAdsImpressionResult result)
    {
        try
        {
            callback?.Invoke(result);
        }
        catch (Exception error)
        {
            Log.Error("Suppressed exception (not a crash).", error);
        }
    }

    /// <returns>An action that brings the input and the music back.</returns>
    private Action HoldInputAndMusic()
    {
        if (!ControlInputAndMusic)
            return () => { };
        var (input, music) = (IsInputEnabled, IsMusicEnabled);
        (IsInputEnabled, IsMusicEnabled) = (false, false);
        return () => (IsInputEnabled, IsMusicEnabled) = (input, music);
    }
}
