namespace Tidemark.Game;

/// <summary>Tells which pet is meant. An island may have several pets of the same type.</summary>
public readonly record struct CharacterPetSpawnPointId(CharacterPetType Type, int Id)
{
    /// <summary>No pet. Not the same as the default value, which stands for a pig.</summary>
    public static CharacterPetSpawnPointId None => new(CharacterPetType.None, 0);

    public static CharacterPetSpawnPointId Create(CharacterPetType type, int id) => new(type, id);
}
