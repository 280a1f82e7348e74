namespace Tidemark.Game;

/// <summary>Gives coins for a video or a ticket, and then none for a while.</summary>
public sealed class TimerRewardedButton : Component
{
    private const float ToastTime = 0.8f;

    [Authored] private TicketRewardedVideoButtonModule _ticketRewardedVideoButtonModule = null!;
    [Authored] private Text _rewardText = null!;
    [Authored] private LoomButton _timerButton = null!;
    [Authored] private Text _timerText = null!;

    private TimerRewardedButtonState _state = TimerRewardedButtonState.None;
    private IUpgradeRewardButtonHandler? _handler;
    private Routine? _countdown;
    private string _sourcePlacement = "";
    private int _moneyAmount = 100;
    private float _time;                                // seconds until the button gives coins again

    public TimerRewardedButtonState State
    {
        get => _state;
        set
        {
            if (_state == value)
                return;
            _state = value;
            if (value == TimerRewardedButtonState.RewardButton)
                RefreshAmount();
            _ticketRewardedVideoButtonModule.SceneObject.SetActive(value == TimerRewardedButtonState.RewardButton);
            _timerButton.SceneObject.SetActive(value == TimerRewardedButtonState.Timer);
            if (value == TimerRewardedButtonState.Timer)
                StartTimer();
            else
                StopTimer();
        }
    }

    private static GameSettings Settings => GameSettings.Instance;

    /// <param name="handler">Knows how many coins the button gives.</param>
    /// <param name="adsPlacement">The publisher's name of the video.</param>
    /// <param name="ticketPlacement">What the ticket was spent on, for the statistics.</param>
    /// <param name="sourcePlacement">Where the coins came from, for the statistics.</param>
    public void Initialize(IUpgradeRewardButtonHandler? handler, string adsPlacement, string ticketPlacement, string sourcePlacement)
    {
        (_handler, _sourcePlacement) = (handler, sourcePlacement);
        _ticketRewardedVideoButtonModule.Initialize(adsPlacement, ticketPlacement);
        RefreshAmount();
        ChooseState();
    }

    public void SetRewardState() => State = TimerRewardedButtonState.RewardButton;

    public void StartTimer()
    {
        StopTimer();
        _countdown = StartRoutine(CountDown());
    }

    public void StopTimer() => StopRoutine(_countdown);

    protected override void OnCreated()
    {
        _ticketRewardedVideoButtonModule.TicketAdUseCompleted += OnCompleted;
        _timerButton.OnClick += () => AlertsService.Instance.ShowMessage("", "wait_please_key", ToastTime);
    }

    // Hiding the button has ended the routine that counts down.
    protected override void OnEnabled()
    {
        if (_state != TimerRewardedButtonState.Timer)
            return;
        _state = TimerRewardedButtonState.None;
        ChooseState();
    }

    private void OnCompleted(bool usedTicket, bool isWatched)
    {
        if (!isWatched || GameSaveData.Instance is not { } save)
            return;
        save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.Money, _moneyAmount, _sourcePlacement);
        save.LastUpgradeScreenMoneyTime = World.Clock.UtcNow;
        save.UpgradeScreenMoneyRewardUseCount++;
        RefreshAmount();
        ChooseState();
    }

    private void RefreshAmount()
    {
        _moneyAmount = Settings.UpgradeScreenMoneyUseProgression && _handler is not null ? _handler.GetRewardButtonValue() : Settings.UpgradeScreenMoneyAmount;
        _rewardText.Value = $"+{_moneyAmount}";
    }

    private void ChooseState()
    {
        _time = Cooldown.GetTimeLeft(GameSaveData.Instance?.LastUpgradeScreenMoneyTime ?? default, Settings.UpgradeScreenMoneyTime);
        State = _time > 0 ? TimerRewardedButtonState.Timer : TimerRewardedButtonState.RewardButton;
    }

    private IEnumerator<Wait> CountDown()
    {
        var shown = -1;
        while (_time > 0)
        {
            if ((int)MathF.Ceiling(_time) is var seconds && seconds != shown)
                Helpers.SetTimerText(_timerText, TimeSpan.FromSeconds(shown = seconds));
            yield return Wait.Frame;
            _time -= World.Clock.DeltaTime;
        }
        _state = TimerRewardedButtonState.None;
        ChooseState();
    }
}
