namespace Tidemark.Game;

/// <summary>How great a moment is. While one plays, moments of the same rank and of lower ranks wait.</summary>
public enum MomentRank
{
    /// <summary>Goods, coins and golden palms: they neither wait nor make anybody wait.</summary>
    Gain = 0,

    /// <summary>A mission's reward.</summary>
    Claim = 1,

    /// <summary>A chest, a new tool, the first of a kind.</summary>
    Find = 2,

    /// <summary>A building, a higher level of the player.</summary>
    Built = 3,

    /// <summary>New land, a new flag.</summary>
    Land = 4,

    /// <summary>A boss falls, the ship sails.</summary>
    Triumph = 5,
}
