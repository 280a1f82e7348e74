namespace Tidemark.Game;

/// <summary>
/// Lives in the boot scene for the whole run, and loads one level after another beside it. To change the level, set
/// <see cref="CurrentLevelName"/> and call <see cref="RestartLevel"/>.
/// </summary>
public sealed partial class GameManager : Singleton<GameManager>
{
    private const float SecondSaveDelay = 10;               // seconds after a purchase

    [Authored] private GameHudManager _hudManager = null!;
    [Authored] private TutorialController _tutorialController = null!;

    public GameHudManager HudManager => _hudManager;
    public TutorialController TutorialController => _tutorialController;

    public GameInputActions InputActions => GameInputActions.Current;

    public Camera? UiCamera => UICamera.Instance?.Camera;

    /// <summary>Shows the level alone, for pictures.</summary>
    public bool HideUI { get => UiCamera is { Enabled: false }; set => UiCamera?.Enabled = !value; }

    // Hints that are given only once in each run of the game.
    public bool IsGetRewardTutorialWasShown { get; set; }
    public bool IsMapIslandTutorialWasShown { get; set; }

    /// <summary>The last part of the start-up: from here on the save and all services are there.</summary>
    public async Task Init(CancellationToken token)
    {
        var log = BootstrapLogger.Current;
        var save = GameSaveData.Current;
        AdsService.Instance?.InterstitialImpressionCompleted += OnInterstitialImpressionCompleted;
        log?.Log(" > SubscriptionHandler.Instance.Init");
        SubscriptionHandler.Instance?.Init();
        log?.Log(" < SubscriptionHandler.Instance.Init");
        InputActions.Enable();
        log?.Log(" > GameplayData.Instance.Initialize");
        GameplayData.Instance!.Initialize();
        log?.Log(" < GameplayData.Instance.Initialize");
        if (save.IsFirstLaunch)
            save.SetMoney(GameSettings.Instance.StartingMoney, "starting_money");
        SavedPurchases.HandOver();
        MyGameDatasManager.ForgetGiven();
        _hudManager.ShowWallet();
        log?.Log(" > GameplayData.Instance.ResetCurrentIslandPosition");
        save.ResetCurrentIslandPosition();
        log?.Log(" < GameplayData.Instance.ResetCurrentIslandPosition");
        if (World.State<GameStart>().Level is { } level)
            CurrentLevelName = level;
        log?.Log(" > LoadLevelAsync");
        await LoadLevelOrReturnAsync(token);
        log?.Log(" < LoadLevelAsync");
        SetSettingsButtonState();
        SubscriptionHandler.Instance?.CheckDailyReward();
        if (World.State<GameStart>().Level is null && GameSettings.Instance.CloudSaveSettings is { IsEnabled: true, ShowLoginOnStart: true })
            LoadingLoginScreen.Show();
    }

    protected override void OnCreated() => IapService.Instance.PurchaseProductComplete += OnAnyPurchaseComplete;

    protected override void OnApplicationPause(bool paused)
    {
        if (paused)
            LocalNotificationsHelper.OnEnterBackground();
        else
            SubscriptionHandler.Instance?.CheckDailyReward();
    }

    private void OnInterstitialImpressionCompleted(IAdsImpressionResult result)
    {
        const string Key = "InterstitialImpressionsCount";
        if (result.IsWatched)
            World.Preferences.Set(Key, World.Preferences.GetInt(Key) + 1);
    }

    private void OnAnyPurchaseComplete(PurchaseProductResult result)
    {
        if (result.IsSucceeded)
            StartRoutine(SaveTwice());

        // The player may get what he has bought only some seconds after the payment.
        static IEnumerator<Wait> SaveTwice()
        {
            GameSaveData.SaveSafely();
            yield return Wait.Seconds(SecondSaveDelay);
            GameSaveData.SaveSafely();
        }
    }
}
