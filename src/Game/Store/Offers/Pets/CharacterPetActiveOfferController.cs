namespace Tidemark.Game;

/// <summary>Gives the hero a pet for a while.</summary>
public sealed class CharacterPetActiveOfferController
    : BaseActiveOfferController<CharacterPetActiveOfferController, CharacterPetOfferController, CharacterPetSpawnPointId>
{
    public override float OfferTime => GameSettings.Instance.PetOfferTime;
}
