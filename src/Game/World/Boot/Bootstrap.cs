using System.Globalization;
using Tidemark.Game.Cloud;

namespace Tidemark.Game;

/// <summary>Starts the services in their order, hands over to the <see cref="GameManager"/>, and removes itself.</summary>
public sealed class Bootstrap : Component
{
    private const float SplashTime = 1.2f;                  // seconds for which the splash stays at least
    private const string UsualLanguage = "zh-CN";

    [Authored] private AppSplash _splash = null!;
    [Authored] private Sprite? _splashImage;
    [Authored] private GameManager _gameManager = null!;
    [Authored] private string _translationFile = TextCheck.TableName;

    protected override void OnCreated()
    {
        if (World.State<GameStart>().IsBehindTide)
        {
            // The tide, which covers the picture between two levels, hides this start instead of the splash.
            _splash.SceneObject.SetActive(false);
            World.Destroy(_splash.SceneObject);
            _gameManager.HudManager.LoadingSplash.StayClosed();
        }
        Edition.MyGameTj.LoadingShow();
        Edition.GameCtrl.inst.LoadGame(Enter);
    }

    private void Enter()
    {
        BootstrapLogger.Current?.Log("Bootstrap.Awake");
        GameSettings.Instance.IsDevelopmentBuild = Edition.GameTest.isEnabled;
        var builder = AppHost.CreateDefault().SetBootstrapLogger(BootstrapLogger.Current);
        var start = World.State<GameStart>();
        if (start.IsBehindTide)
            builder.SetApplicationSplash(new TideSplash(_gameManager.HudManager));
        else if (start.Level is null)
            builder.SetLoomApplicationSplash(new LoomAppSplashConfig { MinDuration = SplashTime - start.SplashAge, ReferenceToSplash = _splash, Sprite = _splashImage });
        else
            World.Destroy(_splash.SceneObject);
        builder
            .AddStorageService(GameSaveData.Install)
            .AddZephkit()
            .AddLoomVibrations()
            .AddLocalizationService(World.Content.CopySettings<LocalizationServiceConfigAsset>() ?? new LocalizationServiceConfigAsset(), ConfigureLocalizationService)
            .AddLoomkit(ConfigureLoomkit)
            .ApplyRemoteConfig(GameSettings.Instance, () => Zephkit.Current.Core.RemoteConfig)
            .AddLocalNotifications(LocalNotificationsHelper.Configure)
            .AddEngineInAppPurchase(IapServiceHelper.Configure)
            .AddEngineSocial(static () => GameSaveData.Instance is { IsCloudSaveActivated: true } || GameSettings.Instance.CloudSaveSettings.AutoLoginOnStart);
        // Without a game server the player finds no login and no saves in the cloud.
        if (GameServerSettings.Current.IsSet)
            builder.AddNakamaService(CloudSavesHelper.Configure);
        builder
            .AddDevConsole<AppDevConsole>(AppDevConsole.Configure, static () => Edition.GameTest.isEnabled)
            .AddRunAction(AppHostLayer.Application, OnAppInitializeAsync)
            .Run();
        World.Tweens.Reserve(500, 312);
        World.Destroy(SceneObject);
    }

    private static void ConfigureLoomkit(LoomkitConfig config)
    {
        config.AdsService.InterstitialFilter = new InterstitialAdsFilterFunc(_ => AllowsAdverts && Location.Instance is not { IntroScene: true });
        config.AdsService.InterstitialImpressionsHandler = new NoAdsScreenImpressionsHandler();
        config.AdsService.BannerFilter = new BannerAdsFilterFunc(() => AllowsAdverts && GameSettings.Instance.IsBannerEnabled);
    }

    /// <summary>Whether the game may show adverts unasked.</summary>
    private static bool AllowsAdverts =>
        RateAppScreen.HasImpressions && !Zephkit.Current.Core.IsPremium && GameSaveData.Instance is not { ZephkitIsPremium: true } && !GameSurroundings.Current.HasAnySubscription;

    private void ConfigureLocalizationService(ILocalizationServiceConfig config)
    {
        var table = World.Current.Content.ReadText(_translationFile) ?? throw new FileNotFoundException($"There is no '{_translationFile}'.");
        var provider = ZephkitCsvLocalizationProvider.CreateFromFile(new StringReader(table));
        config.LocalizationProvider = provider;
        var preferences = World.Current.Preferences;
        // The first start takes the language of the system. Later starts keep it, even if the system changes.
        if (!preferences.Has(GameStart.LanguageKey))
            preferences.Set(GameStart.LanguageKey, provider.FindCulture(World.Current.Platform.Language)?.Name ?? UsualLanguage);
        config.CurrentCulture = provider.FindCulture(preferences.GetString(GameStart.LanguageKey)) ?? CultureInfo.GetCultureInfo(UsualLanguage);
    }

    /// <summary>The last step of the start, which loads the level.</summary>
    private async Task OnAppInitializeAsync(IAppHost host, CancellationToken token)
    {
        var log = BootstrapLogger.Current;
        log?.Log("Init addresssables.");
        await AddressableHelper.Initialize(token);
        await Task.Yield();
        token.ThrowIfCancellationRequested();
        log?.Log("Init CloudSavesHelper.");
        await UpdateFromCloud(token);
        log?.Log("Invoke deferred events.");
        DeferredBehaviour.InvokeDeferredEvents();
        log?.Log("GameManager Begin Init.");
        await _gameManager.Init(token);
        log?.Log("GameManager Init Completed.");
        Zephkit.Current.Core.ReportLoaded();
        log?.Stop();
    }

    // If the cloud cannot be reached, the player goes on with the save on his own device.
    private static async Task UpdateFromCloud(CancellationToken token)
    {
        try
        {
            await CloudSavesHelper.RunAsync(token);
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Error("The saves in the cloud cannot be reached.", error);
        }
    }
}
