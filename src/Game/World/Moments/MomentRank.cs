namespace Tidemark.Game;

/// <summary>How great a moment is. While one plays, moments of the same rank and of lower ranks wait.</summary>
public enum MomentRank
{
    /// <summary>A mission's reward.</summary>
    Claim = 0,

    /// <summary>A chest, a new tool, the first of a kind.</summary>
    Find = 1,

    /// <summary>A building, a higher level of the player.</summary>
    Built = 2,

    /// <summary>New land, a new flag.</summary>
    Land = 3,

    /// <summary>A boss falls, the ship sails.</summary>
    Triumph = 4,
}
