namespace Tidemark.Game;

/// <summary>The emblems of a flag. Saved by name.</summary>
public enum VavazovoEmblemType
{
    None = -1,
    Emblem_1 = 0,
    Emblem_2 = 1,
    Emblem_3 = 2,
    Emblem_4 = 3,
    Emblem_5 = 4,
    Emblem_6 = 5,
    Emblem_7 = 6,
    Emblem_8 = 7,
    Emblem_9 = 8,
    Emblem_10 = 9,
    Emblem_11 = 10,
    Emblem_12 = 11,
    Emblem_13 = 12,
    Emblem_14 = 13,
    Emblem_15 = 14,
    Emblem_16 = 15,
    Emblem_17 = 16,
    Emblem_18 = 17,
    Emblem_19 = 18,
    Emblem_20 = 19,
    Emblem_21 = 20,
    Emblem_22 = 21,
    Emblem_23 = 22,
    Emblem_24 = 23,
    Emblem_25 = 24,
    Emblem_26 = 25,
    Emblem_27 = 26,
    Emblem_28 = 27,
    Emblem_29 = 28,
    Count = 29,
    /// <summary>The emblem of a new flag.</summary>
    Emblem_0 = 30,
}
