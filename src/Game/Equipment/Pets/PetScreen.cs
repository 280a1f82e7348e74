namespace Tidemark.Game;

/// <summary>Offers a ride for a ticket, for a video or, the first time, for nothing.</summary>
public sealed class PetScreen : PopupScreen<PetScreen, PetScreen.Input, PetScreen.Result>, IGameplayScreen, IUnaskedScreen
{
    [Authored] private LocalizedTextModule _title = null!;
    [Authored] private Image _icon = null!;
    [Authored] private SceneObject _timerRoot = null!;
    [Authored] private LocalizedTextModule _timeText = null!;
    [Authored] private LoomButton _getFreeButton = null!;
    [Authored] private TicketRewardedVideoButtonModule _ticketRewardedVideoButtonModule = null!;

    protected override float ClosingTime => 0.2f;

    public void Close() => Close(null);

    protected override void OnCreated()
    {
        (_ticketRewardedVideoButtonModule.AdsPlacement, _ticketRewardedVideoButtonModule.TicketPlacement) = ("skin_mfzs", "GetPet");
        _ticketRewardedVideoButtonModule.TicketAdUseCompleted += OnOfferCompleted;
        _getFreeButton.OnClick += TakeFree;
    }

    protected override void OnLoaded(Input input)
    {
        if (input.HasPet)
            _title.Key = "has_pet_screen_title_key";
        _icon.Sprite = GameSettings.Instance.GetPetContentDescriptor(input.PetType)?.IconOfferScreen;
        _timerRoot.SetActive(input.HasTimer);
        _timeText.Formatter = (culture, text) => string.Format(culture, text, input.Time);
        _getFreeButton.SceneObject.SetActive(input.FreePet);
        _ticketRewardedVideoButtonModule.SceneObject.SetActive(!input.FreePet);
        if (!input.FreePet)
            _ticketRewardedVideoButtonModule.Initialize();
        base.OnLoaded(input);
    }

    protected override void Close(Result? result)
    {
        _ticketRewardedVideoButtonModule.TicketAdUseCompleted -= OnOfferCompleted;
        base.Close(result);
    }

    private void TakeFree()
    {
        GameSaveData.Current.FreePetWasGotten = true;
        Take();
    }

    private void OnOfferCompleted(bool usedTicket, bool isWatched)
    {
        if (isWatched)
            Take();
    }

    private void Take()
    {
        FeedbacksLibrary.Instance?.PlaySpendResource(ResourceType.Money);
        Close(new Result(PetWasGotten: true));
    }

    /// <param name="Time">Minutes that the pet carries the hero.</param>
    /// <param name="HasPet">Whether the hero rides another pet, which he would leave.</param>
    /// <param name="HasTimer">Whether the screen shows how long the ride lasts.</param>
    public sealed record Input(CharacterPetType PetType, int Time = 0, bool HasPet = false, bool FreePet = false, bool HasTimer = true);

    public sealed record Result(bool PetWasGotten);
}
