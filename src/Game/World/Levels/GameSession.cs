namespace Tidemark.Game;

/// <summary>
/// The play in one level, and the part of the HUD that belongs to it. The HUD comes when the play begins, which may be some time after the level was
/// loaded, see <see cref="GameManager.RunLevel"/>.
/// </summary>
public sealed partial class GameSession : Singleton<GameSession>
{
    [Authored] private Canvas? _canvas;                     // if null, found on this object
    [Authored] private TaskCard? _taskCard;

    private readonly BalanceReport _balance = new();
    private GameSaveData _save = null!;
    private float? _lateReward;                             // seconds from the beginning of the play to the reward of a mission that is done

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

    // Missions change the task card through these methods. On an island that has none left, it tells the way home, see PierDistantIslandInfo.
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

    /// <summary>Tells the card that the mission is done: a player who asks for the reward from now on gets it as soon as it comes.</summary>
    public void AwaitReward()
    {
        if (IsRunning)
            _taskCard?.AwaitReward();
    }

    /// <summary>Shows the reward on the card. There is no card before the play begins, so the reward waits until then.</summary>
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

    /// <summary>Begins the play after a screen was used, even if the player has not moved yet.</summary>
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

    // The store opens once the player's first steps are over, see RateAppScreen. A player who has done enough missions is past them in any case.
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
