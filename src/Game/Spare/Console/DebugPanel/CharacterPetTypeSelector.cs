namespace Tidemark.Game;

public sealed class CharacterPetTypeSelector : UIEnumSelector<CharacterPetType>;
