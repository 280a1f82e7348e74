namespace Tidemark.Game;

/// <summary>Knows which pets the hero may ride, and for how many seconds. There are none before offers exist.</summary>
public sealed class CharacterPetOfferController : Singleton<CharacterPetOfferController>
{
    public IReadOnlyDictionary<CharacterPetSpawnPointId, float> Active { get; } = new Dictionary<CharacterPetSpawnPointId, float>();
}
