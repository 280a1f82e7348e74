namespace Tidemark.Game;

/// <summary>Lets a pet offer itself to the hero who walks up to it.</summary>
public sealed class CharacterPetTrigger : OfferTrigger<PetScreen>
{
    private const int Minute = 60;

    [Authored(IsMain = true)] private CharacterPet? _characterPet;

    private static bool HasPet => CharacterPetActiveOfferController.Instance is { } offered && offered.HasActive()
        || CharacterPetOfferController.Instance is { } ridden && ridden.HasActive();

    /// <summary>Gives the hero a pet for as long as its offer lasts.</summary>
    public static void GetPet(Component sender, CharacterPetSpawnPointId pet) => sender.StartRoutine(GetPetRoutine(pet));

    /// <summary>The hero gets off, and every pet is fresh again.</summary>
    public static void RemoveCurrentPet()
    {
        if (CharacterPetOfferController.Instance is { } offers && offers.HasActive())
            offers.RemoveAllOffers();
    }

    public void GetPet() => GetPet(Location.Instance!.PlayerCharacter!, _characterPet!.SpawnpointId);

    protected override bool IsValid(PlayerCharacter target) => _characterPet is not null && target.GetCurrentPet().Type != _characterPet.Type;

    protected override void OnBeginInteraction(PlayerCharacter target)
    {
        var (settings, save, hasPet) = (GameSettings.Instance, GameSaveData.Current, HasPet);
        if (UIScreenLayout.IsOpen<PetScreen>() || hasPet && !settings.CanSwitchActivePet
            || CharacterPetOfferController.Instance is { } offers && offers.HasActiveCooldown(_characterPet!.SpawnpointId))
        {
            return;
        }
        PetScreen.Show(new PetScreen.Input(_characterPet!.Type, (int)settings.PetOfferTime / Minute, hasPet, FreePet: !save.FreePetWasGotten && settings.UseFirstPetForFree), End, shownCallback: Follow);
    }

    private static IEnumerator<Wait> GetPetRoutine(CharacterPetSpawnPointId pet)
    {
        RemoveCurrentPet();
        yield return Wait.Frame;
        GameSaveData.Current.FirstPetWasGotten = true;
        CharacterPetActiveOfferController.Instance?.ApplyOfferBonus(pet, createIcon: !GameSurroundings.Current.HasAnySubscription);
        CharacterPetOfferController.Instance?.CreatePet(pet);
    }

    private void End(PetScreen.Result? result)
    {
        Forget();
        if (result is { PetWasGotten: true } && this.IsAlive())
            GetPet();
    }
}
