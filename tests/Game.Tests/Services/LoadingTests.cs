/*
 * Checks how scenes, levels and assets are downloaded, loaded and released through the content
 * delivery. Each test works in its own world, where RemoteDelivery plays the network: Missing,
 * Reachability and SizeError decide how a fetch goes, and a download ends only when the test
 * completes or fails it. The tests move world time on with Run or RunUntil, then read the outcome
 * from the view log, the reports, the cover and the scenes. Later steps rely on what earlier waits
 * have set going, so the times given to Run matter.
 */
using Tidemark.Game.Tests.Publishing;

namespace Tidemark.Game.Tests.Services;

public sealed class LoadingTests : IDisposable
{
    private readonly World _world = TestWorld.Create(GameContent.Read());
    private readonly RemoteDelivery _delivery = new();
    private readonly ReportLog _reports = new();
    private readonly ViewLog _view = new();

    public LoadingTests()
    {
        // The Camera sits on a root, Light, but the Text one level down on Signpost, so a search
        // of the roots alone finds the first and not the second.
        _world.Content.AddText("Islet.scene.yaml", "/Ground:\n  /Signpost: { LocalizedTextModule, Text }\n/Light: { Camera }\n");
        // The loading helpers are handed no delivery or analytics, so both go into the shared
        // Current holders before a test loads anything.
        ContentSource.Current.Delivery = _delivery;
        Zephkit.Current.Analytics = _reports;
        LocalizationService.Instance.Run();
    }

    public void Dispose() => _world.Dispose();

    [Fact]
    public void APlaceOnTheDeviceOpensWithoutAWord()
    {
        _delivery.Missing = 0;
        var islet = new AddressableSceneHandle("Islet");
        _world.RunUntil(AddressableHelper.LoadSceneAsync(islet, _view));
        // With no bytes missing the view is not touched at all, not even to hide something.
        Assert.Empty(_view.Calls);
        Assert.NotNull(islet.GetComponentInRoot<Camera>());
        Assert.Null(islet.GetComponentInRoot<Text>());
        Assert.Equal("AddressableSceneHandle AssetKey: 'Islet'; SceneName: 'Islet';", islet.ToString());

        var again = islet.LoadAsync(null, default);
        // A second load does not throw at the call. It returns a failed task, whose
        // AggregateException wraps the real error.
        Assert.Equal("Scene already loaded", Assert.IsType<InvalidOperationException>(again.Exception!.InnerException).Message);
        _world.RunUntil(islet.ReleaseAsync(null, default));
        Assert.Null(_world.FindScene("Islet"));
        // Releasing twice completes quietly, and the handle can be loaded again afterwards.
        _world.RunUntil(islet.ReleaseAsync(null, default));
        _world.RunUntil(islet.LoadAsync(null, default));
        Assert.NotNull(_world.FindScene("Islet"));
    }

    [Fact]
    public void ADistantPlaceIsFetchedUntilItIsThere()
    {
        var loading = AddressableHelper.LoadSceneAsync(new AddressableSceneHandle("Islet"), _view);
        // Gives the loader time to begin its first download; before that Downloads[0] does not
        // exist.
        _world.Run(0.2f);
        _delivery.Downloads[0].Fail(new IOException("The line is dead."));
        _delivery.Reachability = NetworkReachability.NotReachable;
        // While the network is away the loader shows the error and waits: three seconds bring no
        // second download.
        _world.Run(3);
        Assert.Equal("ShowError no_internet_connection", _view.Calls[^1]);
        Assert.Single(_delivery.Downloads);

        _delivery.Reachability = NetworkReachability.ReachableViaLocalAreaNetwork;
        // With the network back a new attempt begins within 1.1 seconds, and that one is
        // Downloads[1].
        _world.Run(1.1f);
        _delivery.Downloads[1].DownloadedPercent = 0.5f;
        _world.Run(0.2f);
        Assert.Contains("SetProgress 0.5", _view.Calls);
        _delivery.Deliver();
        _world.RunUntil(loading);

        Assert.Equal(["HideDescription", "HideLoadingIndicator"], _view.Calls.TakeLast(2));
        // A report starts with its event name, up to the first space. Without the common prefix
        // the order is plain: one attempt that failed, then one that completed.
        Assert.Equal(["started", "failed", "started", "completed"], _reports.Reports.Select(report => report.Split(' ')[0].Replace("download_assets_", "")));
        Assert.Contains("\"Target\":\"Islet\",\"DownloadSize\":1000,\"ErrorMessage\":null,\"ConnectionType\":\"wifi\"", _reports.Reports[0], StringComparison.Ordinal);
        // An operation must be released once it is done with, the failed download and the size
        // queries included.
        Assert.All([.. _delivery.Downloads, .. _delivery.Queries], operation => Assert.False(operation.IsValid));
    }

    [Theory]
    [InlineData("works")]
    [InlineData("fails")]
    [InlineData("throws")]
    [InlineData("is cancelled")]
    [InlineData("is cancelled before it began")]
    public void TheCoverAlwaysGoesAwayAfterADownload(string outcome)
    {
        var hud = _world.Place<GameHudManager>("GameHud");
        var cover = hud.LoadingSplash.GetComponentInChildren<SplashTransitionBackground>(includeInactive: true)!;
        using var cancel = new CancellationTokenSource();
        var fetching = AddressableHelper.TryDownloadIfRequiredAsync("HomeScreen", showLoadingSplash: true, cancel.Token);
        _world.Run(0.4f);
        Assert.True(cover is { Enabled: true, Fade: > 0 });
        if (outcome == "is cancelled before it began")
            cancel.Cancel();
        // The error is set only after 0.4 seconds, so this case relies on the size being asked for
        // after the cover has begun to appear.
        if (outcome == "throws")
            _delivery.SizeError = new IOException("No answer.");
        _world.Run(0.5f);
        if (outcome == "works")
            _delivery.Deliver();
        else if (outcome == "is cancelled")
            cancel.Cancel();
        // The next attempt must begin within the 1.2 seconds after a failure, or Downloads[tries]
        // would be out of range. After the third failure the fetch gives up and returns false.
        for (var tries = 0; outcome == "fails" && tries < 3; tries++)
        {
            _delivery.Downloads[tries].Fail(new IOException("The line is dead."));
            _world.Run(1.2f);
        }
        _world.Run(3);

        Assert.True(fetching.IsCompleted);
        // Cancelling and a failed size query end the task without a result, whereas running out of
        // attempts is an ordinary false.
        if (cancel.IsCancellationRequested || outcome == "throws")
            Assert.False(fetching.IsCompletedSuccessfully);
        else
            Assert.Equal(outcome == "works", _world.RunUntil(fetching));
        Assert.False(cover.Enabled);
        Assert.True(GameHudManager.canShowExit);
    }

    [Fact]
    public void WithoutAConnectionNothingIsCovered()
    {
        _delivery.Reachability = NetworkReachability.NotReachable;
        _world.RunUntil(AppHost.CreateDefault().AddLoomkit().RunAsync());
        var hud = _world.Place<GameHudManager>("GameHud");
        Assert.False(_world.RunUntil(AddressableHelper.TryDownloadIfRequiredAsync("HomeScreen", showLoadingSplash: true)));
        Assert.False(hud.LoadingSplash.GetComponentInChildren<SplashTransitionBackground>(includeInactive: true)!.Enabled);
        // The network is still away, but with nothing missing the answer is true: the connection
        // counts only when there is something to fetch.
        _delivery.Missing = 0;
        Assert.True(_world.RunUntil(AddressableHelper.TryDownloadIfRequiredAsync("HomeScreen", showLoadingSplash: true)));
    }

    [Fact]
    public void OneLevelMakesRoomForTheNext()
    {
        GameSaveData.Install();
        _world.Content.AddText("Reef.scene.yaml", "/Session: { GameSession }\n");
        var loader = new SceneLevelLoader { AutoSetActiveScene = true };
        loader.Load("Islet", loadAsync: false, null);
        Scene? reef = null;
        loader.Load("Reef", scene => reef = scene);
        // Reef is still being loaded here, and the loader refuses to unload in the middle of that.
        Assert.Throws<InvalidOperationException>(() => loader.Unload());
        _world.Run(0.1f);
        // Loading Reef has also removed Islet, with no call to Unload in between.
        Assert.Equal([reef!], _world.Scenes);
        Assert.Same(reef, _world.ActiveScene);
        Assert.NotNull(loader.CurrentSession);

        loader.Unload();
        _world.Run(0.1f);
        // An unknown name fails at the call itself and leaves the loader able to load the next
        // level.
        Assert.Throws<ArgumentException>(() => loader.Load("Nowhere", loadAsync: false, null));
        loader.Load("Islet", loadAsync: false, null);
        Assert.True(loader.IsLoaded);
    }

    [Fact]
    public void ASceneThatIsThereAlreadyIsOnlyLetGo()
    {
        var islet = new PreloadedSceneHandle(_world.LoadScene("Islet"));
        // The delivery would report 1000 missing bytes, yet a scene already in the world counts as
        // downloaded, with size 0.
        Assert.Equal(("Islet", true, 0L), (islet.SceneName, _world.RunUntil(islet.IsDownloadedAsync(default)), _world.RunUntil(islet.GetDownloadSizeAsync(default))));
        Assert.NotNull(islet.GetComponentInRoot<Camera>());
        _world.RunUntil(islet.ReleaseAsync(null, default));
        Assert.Null(_world.FindScene("Islet"));
        _world.RunUntil(islet.ReleaseAsync(null, default));
    }

    [Fact]
    public void AssetsStayWithTheirReference()
    {
        var reference = new SettingsContentReference<AudioLibrary>("AudioLibrary");
        Assert.Null(reference.Asset);
        Assert.Same(AudioLibrary.Instance, _world.RunUntil(AddressableUtils.LoadAssetAsync(reference)));
        // The reference was empty before the load and now keeps the asset, so it can be read
        // without waiting.
        Assert.Same(AudioLibrary.Instance, reference.Asset);
        Assert.Throws<ArgumentNullException>(() => AddressableUtils.IsDownloaded(""));
        Assert.Throws<InvalidContentKeyException>(() => AddressableUtils.IsDownloaded(new SceneContentReference("")));
    }

    /// <summary>
    /// Keeps the calls in order, each with its localization key or value. Texts and animate flags
    /// are dropped, so the tests do not depend on them.
    /// </summary>
    private sealed class ViewLog : IProgressView
    {
        public List<string> Calls { get; } = [];

        public void ShowDescription(string text, string localizationKey, bool animate) => Calls.Add($"{nameof(ShowDescription)} {localizationKey}");
        public void HideDescription() => Calls.Add(nameof(HideDescription));
        public void ShowProgressBar(bool animate) => Calls.Add(nameof(ShowProgressBar));
        public void HideProgressBar(bool animate) => Calls.Add(nameof(HideProgressBar));
        /// <summary>
        /// Invariant formatting writes 0.5 even where the current culture would write 0,5.
        /// </summary>
        public void SetProgress(float value) => Calls.Add(FormattableString.Invariant($"{nameof(SetProgress)} {value}"));
        public void ShowLoadingIndicator(bool animate) => Calls.Add(nameof(ShowLoadingIndicator));
        public void HideLoadingIndicator(bool animate) => Calls.Add(nameof(HideLoadingIndicator));
        public void ShowError(string text, string localizationKey, bool animate) => Calls.Add($"{nameof(ShowError)} {localizationKey}");
        public void HideError(bool animate) => Calls.Add(nameof(HideError));
    }
}
