namespace Tidemark.Game;

/// <summary>How great a moment is. A celebration of each rank may use the effects of all lower ranks, and its own.</summary>
public enum MomentRank
{
    /// <summary>Goods, coins and golden palms: they neither wait nor make anybody wait.</summary>
    Gain = 0,

    /// <summary>A mission's reward: the HUD alone, one sound.</summary>
    Claim = 1,

    /// <summary>A chest, a new tool, the first of a kind: particles at the place, one sound.</summary>
    Find = 2,

    /// <summary>A building, a higher level of the player: the picture shakes a little, the hero cheers, the music gets quieter.</summary>
    Built = 3,

    /// <summary>New land, the flag: the camera draws back and leans there; a headline with the name.</summary>
    Land = 4,

    /// <summary>A boss falls, the ship sails: the camera goes there, and the music may fall silent.</summary>
    Triumph = 5,
}
