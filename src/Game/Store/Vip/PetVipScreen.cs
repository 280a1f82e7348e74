namespace Tidemark.Game;

/// <summary>Offers a pet to a player with a subscription. His ride has no time limit. All other players see the <see cref="PetScreen"/>.</summary>
public sealed class PetVipScreen : PopupScreen<PetVipScreen, PetVipScreen.Input, PetVipScreen.Result>, IGameplayScreen, IUnaskedScreen
{
    [Authored] private LocalizedTextModule _title = null!;
    [Authored] private Image _petImage = null!;
    [Authored] private LocalizedTextModule _skillText = null!;
    [Authored] private LoomButton _getButton = null!;
    [Authored] private LoomButton _takeOffButton = null!;
    [Authored] private TicketRewardedVideoButtonModule _ticketRewardedVideoButtonModule = null!;

    public enum PetAction
    {
        DoNothing = 0,
        Get = 1,
        TakeOff = 2,
    }

    public void Close() => Close(null);

    protected override void OnCreated()
    {
        (_ticketRewardedVideoButtonModule.AdsPlacement, _ticketRewardedVideoButtonModule.TicketPlacement) = ("skin_mfzs", "GetPet");
        _ticketRewardedVideoButtonModule.TicketAdUseCompleted += (_, isWatched) =>
        {
            if (isWatched)
                GetPet();
        };
        _getButton.OnClick += GetPet;
        _takeOffButton.OnClick += () => Close(new Result(PetAction.TakeOff));
    }

    protected override void OnLoaded(Input input)
    {
        if (input.HasPet)
            _title.Key = "has_pet_screen_title_key";
        _petImage.Sprite = GameSettings.Instance.GetPetContentDescriptor(input.PetType)?.IconOfferScreen;
        _skillText.Formatter = static (culture, text) => string.Format(culture, text, "<color=#fff000>x2</color>");
        _getButton.SceneObject.SetActive(input.FreePet);
        _takeOffButton.SceneObject.SetActive(input.HasPet);
        _ticketRewardedVideoButtonModule.SceneObject.SetActive(!input.FreePet);
        if (!input.FreePet)
            _ticketRewardedVideoButtonModule.Initialize();
        base.OnLoaded(input);
    }

    protected override void Close(Result? result) => base.Close(result ?? new Result(PetAction.DoNothing));

    private void GetPet()
    {
        FeedbacksLibrary.Instance?.PlaySpendResource(ResourceType.Money);
        Close(new Result(PetAction.Get));
    }

    /// <param name="HasPet">Whether the hero already rides a pet.</param>
    /// <param name="FreePet">Whether the pet costs nothing.</param>
    public sealed record Input(CharacterPetType PetType, bool HasPet = false, bool FreePet = false);

    public sealed record Result(PetAction PetAction);
}
