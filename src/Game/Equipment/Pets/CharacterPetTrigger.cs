namespace Tidemark.Game;

/// <summary>Lets a pet offer itself to the hero who walks up to it.</summary>
public sealed class CharacterPetTrigger : OfferTrigger
{
    private const int Minute = 60;

    [Authored(IsMain = true)] private CharacterPet? _characterPet;

    /// <summary>A sleeping pet offers itself only to subscribers.</summary>
    protected override bool IsReady => IsForMember || !_characterPet!.IsAsleep && (!HasPet || GameSettings.Instance.CanSwitchActivePet);

    private static bool IsForMember => SubscriptionHandler.Instance is { HasAnySubscription: true };

    private static bool HasPet => CharacterPetActiveOfferController.Instance is { } offered && offered.HasActive()
        || CharacterPetOfferController.Instance is { } ridden && ridden.HasActive();

    /// <summary>Puts the hero on a pet.</summary>
    public static void GetPet(Component sender, CharacterPetSpawnPointId pet) => sender.StartRoutine(GetPetRoutine(pet));

    /// <summary>Lets the hero get off his pet.</summary>
    public static void RemoveCurrentPet()
    {
        if (CharacterPetOfferController.Instance is { } offers && offers.HasActive())
            offers.RemoveAllOffers();
    }

    public void GetPet() => GetPet(Location.Instance!.PlayerCharacter!, _characterPet!.SpawnpointId);

    protected override bool IsValid(PlayerCharacter target) => _characterPet is not null && target.GetCurrentPet().Type != _characterPet.Type;

    protected override void Offer()
    {
        var (settings, save, hasPet) = (GameSettings.Instance, GameSaveData.Current, HasPet);
        var (type, isFirstForFree) = (_characterPet!.Type, !save.FreePetWasGotten && settings.UseFirstPetForFree);
        if (IsForMember)
            PetVipScreen.Show(new PetVipScreen.Input(type, hasPet, isFirstForFree || IsFreeForSubscribers(hasPet)), End, shownCallback: Follow);
        else
            PetScreen.Show(new PetScreen.Input(type, (int)settings.PetOfferTime / Minute, hasPet, isFirstForFree), End, shownCallback: Follow);
    }

    private static bool IsFreeForSubscribers(bool hasPet) => GameSettings.Instance.CharacterPetVipBehavior switch
    {
        CharacterPetVipBehavior.AlwaysFree => true,
        CharacterPetVipBehavior.FreeIfActive => hasPet,
        CharacterPetVipBehavior.FreeIfInactive => !hasPet,
        _ => false,
    };

    private static IEnumerator<Wait> GetPetRoutine(CharacterPetSpawnPointId pet)
    {
        RemoveCurrentPet();
        yield return Wait.Frame;
        // A mission that asks for a ride on a pet waits for FreePetWasGotten, so every ride sets it, free or not.
        GameSaveData.Current.FreePetWasGotten = GameSaveData.Current.FirstPetWasGotten = true;
        CharacterPetActiveOfferController.Instance?.ApplyOfferBonus(pet, createIcon: !GameSurroundings.Current.HasAnySubscription);
        CharacterPetOfferController.Instance?.CreatePet(pet);
    }

    private void End(PetVipScreen.Result? result)
    {
        if (result?.PetAction == PetVipScreen.PetAction.TakeOff)
            RemoveCurrentPet();
        else if (result?.PetAction == PetVipScreen.PetAction.Get && this.IsAlive())
            GetPet();
    }

    private void End(PetScreen.Result? result)
    {
        if (result is { PetWasGotten: true } && this.IsAlive())
            GetPet();
    }
}
