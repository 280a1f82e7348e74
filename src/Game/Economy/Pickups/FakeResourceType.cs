namespace Tidemark.Game;

/// <summary>Pickups that no storage holds.</summary>
public enum FakeResourceType
{
    HomeProductPack = 0,
    Backpack = 1,
    CharacterPet = 2,
    XP = 3,
    Health = 4,
}
