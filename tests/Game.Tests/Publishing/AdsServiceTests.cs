/*
 * Checks how the advert services answer those who ask for an interstitial, a rewarded video or a
 * banner. Some tests build a service directly; the others call Start, which runs an app host
 * around a ScriptedProvider and returns the service that the host has put in place. The scripted
 * doubles keep the handler's context or the end of a video, so the test decides when an answer
 * comes and can compare the order of the answers. A PublishingBench has to be made first, because
 * Start runs the current world.
 */
namespace Tidemark.Game.Tests.Publishing;

public sealed class AdsServiceTests
{
    [Fact]
    public void AnInterstitialIsAnsweredAtOnceAndAsksNobody()
    {
        using var bench = new PublishingBench();
        // The filter throws as soon as it is called and so works as a tripwire. The expected
        // answer is Ok with IsWatched false: the caller may go on, although nothing was shown.
        var service = new CommonAdsService_Runtime(new AdsServiceConfig { InterstitialFilter = new InterstitialAdsFilterFunc(_ => throw new InvalidOperationException("asked")) });
        IAdsImpressionResult? answer = null;
        service.ShowInterstitial("ad_interstitial_boat_in", result => answer = result);
        Assert.Equal("AdsImpressionResult: ResultCode = Ok, IsWatched = False", answer!.ToString());
        // A caller who wants no answer may pass null; an exception here would fail the test.
        service.ShowInterstitial("ad_interstitial_boat_in", null);
    }

    [Fact]
    public void ARequestThatIsReallyShownGoesThroughFilterAndHandler()
    {
        using var bench = new PublishingBench();
        var handler = new ScriptedHandler();
        var provider = new ScriptedProvider();
        var service = Start(provider, new AdsServiceConfig { InterstitialFilter = new InterstitialAdsFilterFunc(placement => placement != "refused"), InterstitialImpressionsHandler = handler });
        var (answers, completed) = (new List<AdsImpressionResultCode>(), 0);
        service.InterstitialImpressionCompleted += _ => completed++;

        // The filter returns false for this name alone, which gives the first answer,
        // AdsNotAvailable.
        service.RequestInterstitial("refused", result => answers.Add(result.ResultCode));
        service.RequestInterstitial("skipped", result => answers.Add(result.ResultCode));
        handler.Context!.SetResult(AdsImpressionHandlerResult.Skip);
        // Only the first result of a context counts. Skip has already ended this request as
        // Aborted, so Show must add neither a second answer nor an impression.
        handler.Context.SetResult(AdsImpressionHandlerResult.Show);
        service.RequestInterstitial("shown", result => answers.Add(result.ResultCode));
        handler.Context.SetResult(AdsImpressionHandlerResult.Show);
        Assert.Equal([AdsImpressionResultCode.AdsNotAvailable, AdsImpressionResultCode.Aborted, AdsImpressionResultCode.Ok], answers);
        // Three requests give three answers but only two completed events, and just the last one
        // reaches the provider.
        Assert.Equal((2, "shown"), (completed, string.Join(" ", provider.Shown)));
    }

    [Fact]
    public void AGameWithoutAdvertsIsOfferedBeforeOneOnlySoOften()
    {
        using var bench = new PublishingBench(GameContent.Shared);
        TestWorld.BeginSave();
        Zephkit.Current.Core = new AskingCore();
        // With a limit of one impression the screen may come before the first advert and not
        // before the second.
        RemoteConfigUtils.ApplyRemoteConfig(GameSettings.Instance, """{ "_noAdsScreenSettings": { "_enabled": true, "_impressionsLimit": 1, "_duration": 0 } }""");
        var answers = new List<AdsImpressionHandlerResult>();
        Ask();
        bench.Run(1);
        // While the screen is open the request stays unanswered; the answer waits for the tap on
        // GoOn.
        Assert.Empty(answers);
        bench.Tap("NoAdsScreen", "NoAdsScreen/Middle/GoOn");
        bench.Run(1);
        Assert.Equal([AdsImpressionHandlerResult.Show], answers);
        // The limit is used up, so this request is answered inside the call, with no Run and no
        // tap before the count is checked.
        Ask();
        Assert.Equal(2, answers.Count);

        // Both outcomes go into one list: its length tells whether an answer came, its entries
        // tell which.
        void Ask() => new NoAdsScreenImpressionsHandler().HandleInterstitialImpression(
            new AdsImpressionHandlerContext("game_in", null, (_, _) => answers.Add(AdsImpressionHandlerResult.Show), (_, _) => answers.Add(AdsImpressionHandlerResult.Skip)));
    }

    [Fact]
    public void OneVideoAtATimeAndInputRestsMeanwhile()
    {
        using var bench = new PublishingBench();
        using var log = new LogCapture();
        // HoldsVideos makes the provider report videos as available. A video then lasts until the
        // test calls EndVideo.
        var provider = new ScriptedProvider { HoldsVideos = true };
        var service = Start(provider, new AdsServiceConfig());
        var input = UserInputService.Instance!;
        var answers = new List<string>();
        var completed = 0;
        service.RewardedVideoImpressionCompleted += _ => completed++;

        // The callback throws after it has noted its answer. The service must still give the input
        // back, count the impression and log the error as suppressed.
        service.ShowRewardedVideo("first", result =>
        {
            answers.Add($"first {result.IsWatched}");
            throw new InvalidOperationException("broken");
        });
        Assert.False(input.IsEnabled);
        // The first video is still open, so this one is refused at once, and its answer stands
        // before that of the first.
        service.ShowRewardedVideo("second", result => answers.Add($"second {result.ResultCode}"));
        provider.EndVideo!(true);
        Assert.True(input.IsEnabled);
        Assert.Equal(["second ConcurentOperationDenied", "first True"], answers);
        Assert.Equal((1, "Suppressed exception (not a crash)."), (completed, Assert.Single(log.Errors)));

        // Input that was off before a video must be off after it. Simply switching it on at the
        // end would pass the checks above and fail here.
        input.IsEnabled = false;
        service.ShowRewardedVideo("third", null);
        provider.EndVideo(false);
        Assert.False(input.IsEnabled);
    }

    [Fact]
    public void DevelopersCanPretendThatAVideoWasWatched()
    {
        using var bench = new PublishingBench();
        var service = new CommonAdsService_DevBuild(null);
        var answers = new List<string>();
        service.ShowRewardedVideo("gift", result => answers.Add(result.ResultCode.ToString()));
        // The same request is made before and after this switch: without it the gift is not
        // available, with it the video counts as watched though no provider exists.
        service.SimulateRewardedVideoImpressions = true;
        service.ShowRewardedVideo("gift", result => answers.Add($"watched {result.IsWatched}"));
        new CommonAdsService_Stub().ShowRewardedVideo("gift", result => answers.Add(result.ResultCode.ToString()));
        Assert.Equal(["AdsNotAvailable", "watched True", "AdsNotAvailable"], answers);
    }

    [Fact]
    public void ABannerNeedsSomebodyWhoAllowsIt()
    {
        using var bench = new PublishingBench();
        var provider = new ScriptedProvider();
        // The config names nobody who could allow a banner, so the call must stop before it
        // reaches the provider.
        Start(provider, new AdsServiceConfig()).ShowBanner();
        Assert.Empty(provider.Shown);
    }

    /// <summary>
    /// Binds one provider as the module for all three kinds of advert and runs the host. The world
    /// then runs for a second so that the start can finish before AdsService.Instance is read.
    /// </summary>
    private static CommonAdsService Start(ScriptedProvider provider, AdsServiceConfig config)
    {
        AppHost.CreateDefault().AddConfigureAction(AppHostLayer.CommonServiceModules, host => host.ServiceContainer.CreateService(provider)
            .BindTo<IInterstitialAdsServiceModule>().BindTo<IRewardedVideoAdsServiceModule>().BindTo<IBannerAdsServiceModule>().AsSingleton())
            .AddLoomkit(options => options.AdsService = config).Run();
        World.Current.Run(1);
        return (CommonAdsService)AdsService.Instance!;
    }

    /// <summary>A publisher who wants to ask the player before each advert.</summary>
    private sealed class AskingCore : IZephkitCore
    {
        public bool IsInitialized => true;
        public bool IsPremium => false;
        public string RemoteConfig => "";
        public Canvas? Canvas => null;
        public Canvas? BannerCanvas => null;

        public void Start(ZephkitConfiguration configuration) { }
        public void ReportLoaded() { }
        public bool HasCustomPopup(string placement) => true;
    }

    private sealed class ScriptedHandler : IInterstitialImpressionsHandler
    {
        /// <summary>
        /// The latest context, kept unanswered until the test sets its result; null before the
        /// first request.
        /// </summary>
        public IAdsImpressionHandlerContext? Context { get; private set; }

        public void HandleInterstitialImpression(IAdsImpressionHandlerContext context) => Context = context;
    }

    private sealed class ScriptedProvider : IInterstitialAdsServiceModule, IRewardedVideoAdsServiceModule, IBannerAdsServiceModule
    {
        public List<string> Shown { get; } = [];
        public bool HoldsVideos { get; init; }
        /// <summary>
        /// Null until a video is shown. Calling it ends that video, with true for one that was
        /// watched to the end; a later video replaces it.
        /// </summary>
        public Action<bool>? EndVideo { get; private set; }

        public bool IsInterstitialAvailable(string placement) => true;
        /// <summary>
        /// Without HoldsVideos no video is on offer, while interstitials are available for every
        /// placement.
        /// </summary>
        public bool IsRewardedVideoAvailable(string placement) => HoldsVideos;
        public void ShowBanner() => Shown.Add("banner");
        public void HideBanner() => Shown.Remove("banner");

        public void ShowInterstitial(string placement, Action<IAdsImpressionResult>? callback)
        {
            Shown.Add(placement);
            // Answers before the call returns, so the test needs no Run between a request and its
            // answer.
            callback!(new AdsImpressionResult(isWatched: true));
        }

        /// <summary>
        /// Nothing is called back here. The callback must not be null when the video ends, even if
        /// the player's side passed none, as with the third video.
        /// </summary>
        public void ShowRewardedVideo(string placement, Action<IAdsImpressionResult>? callback) =>
            EndVideo = isWatched => callback!(new AdsImpressionResult(isWatched));
    }
}
