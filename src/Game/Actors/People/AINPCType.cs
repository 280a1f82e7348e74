namespace Tidemark.Game;

/// <summary>The people of the islands.</summary>
public enum AINPCType
{
    Princess = 0,
    Settler_01 = 1,
    Settler_02 = 2,
    Settler_03 = 3,
    Settler_04 = 4,
    Settler_05 = 5,
    Settler_Child_01 = 6,
    Settler_Child_02 = 7,
    Settler_Child_03 = 8,
    Settler_Child_04 = 9,
    Settler_Child_05 = 10,
    Settler_Child_06 = 11,
    Settler_Child_07 = 12,
    Settler_Child_08 = 13,
}
