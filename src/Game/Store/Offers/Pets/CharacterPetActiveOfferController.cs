namespace Tidemark.Game;

/// <summary>Pets that are offered for a while.</summary>
public sealed class CharacterPetActiveOfferController
    : BaseActiveOfferController<CharacterPetActiveOfferController, CharacterPetOfferController, CharacterPetSpawnPointId>
{
    public override float OfferTime => GameSettings.Instance.PetOfferTime;
}
