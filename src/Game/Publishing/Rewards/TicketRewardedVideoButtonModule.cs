namespace Tidemark.Game;

/// <summary>Gives a reward for a ticket or a video.</summary>
public sealed class TicketRewardedVideoButtonModule : Component
{
    [Authored] private RewardedVideoButtonModule _rewardedButton = null!;
    [Authored] private LoomButton _ticketButton = null!;
    [Authored] private bool _useTickets = true;
    [Authored] private string _ticketPlacement = "";

    private TicketAdState _state = TicketAdState.None;
    private bool _isInUse;

    /// <summary>Raised when the player has earned the reward. The first value is true for a ticket and false for a video. The second value is always true.</summary>
    public event Action<bool, bool>? TicketAdUseCompleted;

    public LoomButton TicketButton => _ticketButton;
    public RewardedVideoButtonModule RewardedButton => _rewardedButton;
    public bool UseTickets { get => _useTickets; set => _useTickets = value; }
    public string AdsPlacement { get => _rewardedButton.AdsPlacement; set => _rewardedButton.AdsPlacement = value; }
    public string TicketPlacement { get => _ticketPlacement; set => _ticketPlacement = value; }
    public static bool IsTicketAvailable => GameSaveData.Instance?.GetTickets() > 0;

    public TicketAdState State
    {
        get => _state;
        private set
        {
            if (_state == value)
                return;
            _state = value;
            if (value == TicketAdState.None)
                return;
            _ticketButton.SceneObject.SetActive(value == TicketAdState.Ticket);
            _rewardedButton.SceneObject.SetActive(value == TicketAdState.Ads);
            if (value == TicketAdState.Ads)
                AnalyticsHelper.TrackRewardedVideoOffer(AdsPlacement);
        }
    }

    /// <summary>An empty placement leaves the old one as it is.</summary>
    public void Initialize(string adsPlacement = "", string ticketPlacement = "")
    {
        if (!string.IsNullOrWhiteSpace(adsPlacement))
            AdsPlacement = adsPlacement;
        if (!string.IsNullOrWhiteSpace(ticketPlacement))
            TicketPlacement = ticketPlacement;
        _isInUse = true;
        ChooseButton();
    }

    /// <summary>From now on the buttons stay as they are, even if the player gets or spends tickets.</summary>
    public void Deinitialize()
    {
        _isInUse = false;
        State = TicketAdState.None;
    }

    protected override void OnCreated()
    {
        _ticketButton.OnClick += UseTicket;
        _rewardedButton.AdImpressionCompleted += (_, result) => Complete(isTicket: false, result.IsWatched);
    }

    protected override void OnEnabled()
    {
        LoomGameSaveData.Instance?.CurrencyChanged += OnCurrencyChanged;
        // Tickets may have come or gone while the buttons were hidden.
        if (_isInUse)
            ChooseButton();
    }

    protected override void OnDisabled()
    {
        LoomGameSaveData.Instance?.CurrencyChanged -= OnCurrencyChanged;
        State = TicketAdState.None;
    }

    private void OnCurrencyChanged(int index, int value, int difference, string placement)
    {
        if (index == (int)Currency.Ticket && _isInUse)
            ChooseButton();
    }

    private void ChooseButton() => State = _useTickets && IsTicketAvailable ? TicketAdState.Ticket : TicketAdState.Ads;

    private void UseTicket()
    {
        if (!_useTickets || !IsTicketAvailable)
            return;
        Complete(isTicket: true, isEarned: true);
        GameSaveData.Current.ChangeTickets(-1, _ticketPlacement);
    }

    private void Complete(bool isTicket, bool isEarned)
    {
        QuietMoment.Postpone();
        TicketAdUseCompleted?.Invoke(isTicket, isEarned);
    }
}
