namespace Tidemark.Game;

/// <summary>Gives the hero a pet for as long as its offer lasts.</summary>
public static class CharacterPetTrigger
{
    public static void GetPet(Component sender, CharacterPetSpawnPointId pet) => sender.StartRoutine(GetPetRoutine(pet));

    /// <summary>The hero gets off, and every pet is fresh again.</summary>
    public static void RemoveCurrentPet()
    {
        if (CharacterPetOfferController.Instance is { } offers && offers.HasActive())
            offers.RemoveAllOffers();
    }

    private static IEnumerator<Wait> GetPetRoutine(CharacterPetSpawnPointId pet)
    {
        RemoveCurrentPet();
        yield return Wait.Frame;
        GameSaveData.Current.FirstPetWasGotten = true;
        CharacterPetActiveOfferController.Instance?.ApplyOfferBonus(pet, createIcon: !GameSurroundings.Current.HasAnySubscription);
        CharacterPetOfferController.Instance?.CreatePet(pet);
    }
}
