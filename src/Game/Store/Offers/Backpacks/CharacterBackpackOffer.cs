namespace Tidemark.Game;

/// <summary>A stand that offers the hero another backpack.</summary>
public sealed class CharacterBackpackOffer : OfferTrigger
{
    private const int Minute = 60;

    [Authored] private CharacterBackpack _backpack = null!;
    [Authored] private SceneObject _root = null!;               // hidden while there is nothing to take

    private BackpackType _backpackType;

    /// <summary>Whether a backpack hangs on the stand.</summary>
    public bool BackpackActive
    {
        get => _root.IsActive;
        set
        {
            _backpack.Select(_backpackType);
            _root.SetActive(value);
        }
    }

    /// <summary>Whether the hero wears a borrowed backpack, or has to wait for the next one.</summary>
    public static bool HasActiveOffer => CharacterBackpackActiveOfferController.Instance is { } offered && offered.HasActive()
        || CharacterBackpackOfferController.Instance is { CanCreate: false };

    protected override bool IsReady => BackpackActive && !HasActiveOffer;

    protected override bool IsTooNew => !NewOffer.MayCome(nameof(CharacterBackpackOffer));

    public static BackpackScreen? GetCurrentScreen() => UIScreenLayout.FindScreen<BackpackScreen>();

    /// <summary>Hangs up the backpack that comes after the hero's own in the settings.</summary>
    public void SelectNewBackpack()
    {
        _backpackType = GameSaveData.Current.GetNextBackpack();
        BackpackActive = true;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        BackpackActive = false;
        _backpackType = GameSaveData.Current.PlayerCharacterBackpack;
        StartRoutine(Appear(isLevelStart: true));
    }

    protected override void Offer()
    {
        NewOffer.Note(nameof(CharacterBackpackOffer));
        var (settings, save, type) = (GameSettings.Instance, GameSaveData.Current, _backpackType);
        var offer = new BackpackScreen.Input(type, settings.GetBackpackExtendedCapacityStep(save.NewPlayerBackpackGetSkinCount), settings.BackpackOfferTime / Minute);
        BackpackScreen.Show(offer, shownCallback: screen =>
        {
            Follow(screen);
            screen.Answered += result => End(result, type);
        });
    }

    private void End(BackpackScreen.Result? result, BackpackType type)
    {
        if (result is not { BackpackWasGotten: true } || !this.IsAlive())
            return;
        if (GameSettings.Instance.BackpackEndlessEnable)
        {
            GameSaveData.Current.NewPlayerBackpackGetSkinCount++;
            Location.Instance?.PlayerCharacter?.GetBackpack(type);
        }
        else
        {
            CharacterBackpackActiveOfferController.Instance?.ApplyOfferBonus(type, createIcon: true);
        }
        if (IsActiveAndEnabled)
            StartRoutine(Appear(isLevelStart: false));
    }

    private IEnumerator<Wait> Appear(bool isLevelStart)
    {
        if (!Location.WasPlayerSpawned)
            yield return Location.WaitForSpawnPlayer;
        BackpackActive = false;
        if (GameSettings.Instance.BackpackEndlessEnable)
        {
            if (!isLevelStart)
                yield return Wait.Seconds(GameSettings.Instance.BackpackCooldownTime);
        }
        else if (CharacterBackpackOfferController.Instance is { } offers)
        {
            if (offers.HasActive(_backpackType))
                yield return Wait.Until(() => !offers.HasActive(_backpackType));
            yield return Wait.Seconds(offers.GetActiveCooldown(_backpackType));
        }
        SelectNewBackpack();
    }
}
