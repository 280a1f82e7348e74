namespace Tidemark.Game;

/// <summary>The pets that can be ridden. Saved by name.</summary>
public enum CharacterPetType
{
    None = -1,
    Pig = 0,
    Unicorn = 1,
    Donkey = 2,
    Wolf = 3,
    Seal = 4,
    Snail = 5,
    Goat = 6,
    Lion = 7,
    Dragon = 8,
    Lama = 9,
    Griffin = 10,
}
