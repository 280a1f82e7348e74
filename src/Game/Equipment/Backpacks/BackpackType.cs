namespace Tidemark.Game;

/// <summary>The looks of the backpack. Saved by name.</summary>
public enum BackpackType
{
    Default = 0,
    Aqualang = 1,
    Unicorn = 2,
    Chacker = 3,
    Forester = 4,
    Heart = 5,
    Hipster = 6,
    MadMax = 7,
    NASA = 8,
    Panda = 9,
    Tourist = 10,
    Count = 11,
}
