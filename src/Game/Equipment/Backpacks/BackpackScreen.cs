namespace Tidemark.Game;

/// <summary>Offers another backpack for a ticket, for a video or for nothing.</summary>
public sealed class BackpackScreen : PopupScreen<BackpackScreen, BackpackScreen.Input, BackpackScreen.Result>, IGameplayScreen, IUnaskedScreen
{
    [Authored] private Image _icon = null!;
    [Authored] private SceneObject _placesRoot = null!;
    [Authored] private LocalizedTextModule _placesText = null!;
    [Authored] private SceneObject _timeRoot = null!;
    [Authored] private LocalizedTextModule _timeText = null!;
    [Authored] private LoomButton _getButton = null!;               // gives the backpack for free
    [Authored] private TicketRewardedVideoButtonModule _ticketRewardedVideoButtonModule = null!;

    protected override float ClosingTime => 0.2f;

    public void Close() => Close(null);

    protected override void OnCreated()
    {
        (_ticketRewardedVideoButtonModule.AdsPlacement, _ticketRewardedVideoButtonModule.TicketPlacement) = ("box_mfzs", "GetBackpack");
        _ticketRewardedVideoButtonModule.TicketAdUseCompleted += OnOfferCompleted;
        _getButton.OnClick += Take;
    }

    protected override void OnLoaded(Input input)
    {
        _timeRoot.SetActive(!GameSettings.Instance.BackpackEndlessEnable);
        _icon.Sprite = GameSettings.Instance.GetBackPackOfferIcon(input.Type);
        _timeText.Formatter = (culture, text) => string.Format(culture, text, input.Time);
        _placesText.Formatter = (culture, text) => string.Format(culture, text, input.Places);
        _placesRoot.SetActive(!input.HidePlaceExtension && input.Places > 0);
        _getButton.SceneObject.SetActive(input.Free);
        _ticketRewardedVideoButtonModule.SceneObject.SetActive(!input.Free);
        _ticketRewardedVideoButtonModule.Initialize();
        base.OnLoaded(input);
    }

    protected override void Close(Result? result)
    {
        _ticketRewardedVideoButtonModule.TicketAdUseCompleted -= OnOfferCompleted;
        base.Close(result);
    }

    private void OnOfferCompleted(bool usedTicket, bool isWatched)
    {
        if (isWatched)
            Take();
    }

    private void Take()
    {
        FeedbacksLibrary.Instance?.PlaySpendResource(ResourceType.Money);
        Close(new Result(BackpackWasGotten: true));
    }

    /// <param name="Places">How many more goods the backpack holds than the present one.</param>
    /// <param name="Time">Minutes that the hero keeps the backpack, unless he keeps it for good.</param>
    /// <param name="HidePlaceExtension">Whether the screen leaves out <paramref name="Places"/>.</param>
    public sealed record Input(BackpackType Type, int Places = 0, int Time = 0, bool Free = false, bool HidePlaceExtension = false);

    public sealed record Result(bool BackpackWasGotten);
}
