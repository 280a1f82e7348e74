namespace Tidemark.Game;

/// <summary>The patterns of a flag. Saved by name.</summary>
public enum VavazovoPatternType
{
    None = -1,
    [SavedAlsoAs("Pattern10")] Pattern1 = 0,
    [SavedAlsoAs("Count")] Pattern2 = 1,
    Pattern3 = 2,
    Pattern4 = 3,
    Pattern5 = 4,
    Pattern6 = 5,
    Pattern7 = 6,
    Pattern8 = 7,
    Pattern9 = 8,
}
