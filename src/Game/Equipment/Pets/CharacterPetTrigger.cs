namespace Tidemark.Game;

/// <summary>Gives the hero a pet. There are no offers yet that could end it.</summary>
public static class CharacterPetTrigger
{
    public static void GetPet(PlayerCharacter sender, CharacterPetSpawnPointId pet) => sender.SelectPet(pet);
}
