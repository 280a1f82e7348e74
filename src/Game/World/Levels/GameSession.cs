namespace Tidemark.Game;

/// <summary>The play in one level, and the part of the HUD that belongs to it.</summary>
public sealed partial class GameSession : Singleton<GameSession>
{
    [Authored] private Canvas? _canvas;                     // if null, found on this object
    [Authored] private TaskCard? _taskCard;

    private readonly BalanceReport _balance = new();
    private GameSaveData _save = null!;
    private float? _lateReward;                             // seconds until the card shows the reward, counted from the beginning of the play

    /// <summary>Raised when the reward of the present mission was taken.</summary>
    public event Action? MissionCompleted
    {
        add => _taskCard?.GetMissionReward += value;
        remove => _taskCard?.GetMissionReward -= value;
    }

    public bool IsRunning { get; private set; }

    /// <summary>Whether the player has done his mission, and its reward waits for him.</summary>
    internal bool IsRewardWaiting => _lateReward is not null || _taskCard is { IsPerformed: true };

    /// <summary>Counts down while gems are on sale.</summary>
    [field: Authored] public InternalTimer? GemsOfferTimer { get; private set; }

    /// <summary>What the HUD hides or adds in this level.</summary>
    public LevelCanvasSettings Settings => field ??= GameSettings.Instance.GetLevelCanvasSettings(GameSaveData.Current.CurrentLocation);

    public void RunLevel()
    {
        if (!IsRunning)
        {
            IsRunning = true;
            ShowUI();
        }
        GameSaveData.Current.TryAddCaveCompleteXP();
    }

    public void StopLevel()
    {
        IsRunning = false;
        SetCanvasGroupsAlpha(0, 0);
        GameManager.Instance?.TutorialController.HideAll();
    }

    public void Win() => GameManager.Instance?.CompleteLevel(isWin: true);
    public void Lose() => GameManager.Instance?.CompleteLevel(isWin: false);

    // Missions change the task card through these methods.
    public void InitializeTaskCard(TaskCardData data)
    {
        if (_taskCard is null)
            return;
        _taskCard.SceneObject.SetActive(true);
        _taskCard.Initialize(data);
        _lateReward = null;
        if (IsRunning)
            _taskCard.ShowCard();
    }

    public void UpdateTaskCardValue(int value) => _taskCard?.UpdateValue(value);
    public void HideCard() => _taskCard?.HideCard();

    /// <summary>Tells the card that the reward is about to come.</summary>
    public void AwaitReward()
    {
        if (IsRunning)
            _taskCard?.AwaitReward();
    }

    /// <summary>Shows the reward on the card, but not before the play begins.</summary>
    public void MakeTaskCardPerformed(float delay)
    {
        if (IsRunning)
            _taskCard?.MakePerformed(delay);
        else
            _lateReward = delay;
    }

    protected override void OnCreated()
    {
        OpenStore();
        PrepareHud();
        Offers.Resume();
        _heroButton?.OnClick += ShowHero;
        Joystick.Instance?.Enabled = true;
        StartRoutine(_balance.SendRegularly());
        StartRoutine(RunAfterScreen());
    }

    protected override void OnEnabled()
    {
        _save = GameSaveData.Current;
        _save.SubscribeResourceUpdatedEvent(ResourceStorage.PlayerStorageName, OnResourceUpdated);
        _save.CurrencyChanged += OnCurrencyChanged;
        _save.InventoryItemCollected += OnInventoryItemCollected;
        _save.StoreBecomeAvailable += OnStoreBecomeAvailable;
        _save.StoreGemsWasPurchased += OnGemsPurchased;
        _save.TutorialCompleted += OnTutorialCompleted;
        // Signs and flags that came before this level was ready show the island's name and flag now.
        _save.IslandNameUpdateEvent();
        _save.FlagUpdateEvent();
    }

    protected override void OnDisabled()
    {
        _save.UnsubscribeResourceUpdatedEvent(ResourceStorage.PlayerStorageName, OnResourceUpdated);
        _save.CurrencyChanged -= OnCurrencyChanged;
        _save.InventoryItemCollected -= OnInventoryItemCollected;
        _save.StoreBecomeAvailable -= OnStoreBecomeAvailable;
        _save.StoreGemsWasPurchased -= OnGemsPurchased;
        _save.TutorialCompleted -= OnTutorialCompleted;
        _balance.Send();
    }

    private void OnResourceUpdated(ResourceType type, int amount, int previousAmount, string placement)
    {
        var difference = amount - previousAmount;
        if (difference > 0)
            FeedbacksLibrary.Instance?.PlayCollectResource(type);
        if (type == ResourceType.Diamond && !string.IsNullOrWhiteSpace(_save.CollectDiamondTutorial))
            _save.TutorialCollectDiamondCounter++;
        if (difference > 0 && !AnalyticsHelper.IgnorePlacements.Contains(placement) && GameSettings.Instance.ResourceOfferWithSpecialUnlock.Contains(type))
            ResourceOfferHandler.CountGain(type, difference);
        _balance.Note(type, amount, difference, placement);
    }

    private void OnCurrencyChanged(int currency, int total, int difference, string placement) => _balance.Note((Currency)currency, total, difference, placement);

    /// <summary>The play begins with the player's first step. If he opens a screen before that, it begins when the screen closes.</summary>
    private IEnumerator<Wait> RunAfterScreen()
    {
        // The screens through which the player came here are still closing.
        yield return Wait.Until(static () => Eye.IsFree(Attention.Screen));
        yield return Wait.Until(() => IsRunning || Eye.IsOn(Attention.Screen));
        yield return Wait.Until(() => IsRunning || Eye.IsFree(Attention.Screen));
        // A hero who still lies on the beach has to get up first.
        if (!IsRunning && GameSaveData.Current.IntroWasPassed)
            GameManager.Instance?.RunLevel();
    }

    // The store becomes available once the player has completed enough missions, see RateAppScreen.
    private static void OpenStore()
    {
        var save = GameSaveData.Current;
        save.IsStoreAvailable = RateAppScreen.HasImpressions || save.LevelNumber >= GameSettings.Instance.ShowRateAppAfterLevel;
        if (!save.IsStoreAvailable)
            return;
        save.IsRateAppShown = true;
        Zephkit.Current.Pages.ShowCustomRateApp(0);
    }
}
