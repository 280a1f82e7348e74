namespace Tidemark.Game;

/// <summary>A place on the island where a pet waits for the hero. Nobody stands there yet.</summary>
public sealed class CharacterPetSpawnPoint : TypedInstanceBehaviour<CharacterPetSpawnPointId, CharacterPetSpawnPoint>
{
    [Authored] private CharacterPetType _type;
    [Authored] private int _id;

    public override CharacterPetSpawnPointId Type => CharacterPetSpawnPointId.Create(_type, _id);

    public bool IsPetAvailable => CharacterPetOfferController.Instance is { IsAvailableForZone: true };

    /// <summary>Takes away the pet that stands here.</summary>
    public void Clear() { }

    /// <summary>The pet comes back.</summary>
    /// <param name="offerCreated">Whether the hero has ridden it until now.</param>
    public void ReleasePet(CharacterPetOfferController controller, bool offerCreated)
    {
        if (offerCreated)
            Location.Instance?.PlayerCharacter?.SelectPet(CharacterPetSpawnPointId.None);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        CharacterPetOfferController.Instance?.CreatePet(Type);
    }
}
