namespace Tidemark.Game;

/// <summary>Hands out pets.</summary>
public sealed class CharacterPetFactory : TypedFactory<CharacterPetFactory, CharacterPet, CharacterPetType>
{
    [Authored] private CharacterPet _pet = null!;

    protected override CharacterPet? MakeTemplate(CharacterPetType type) => CopyWithModel(_pet, type);
}
