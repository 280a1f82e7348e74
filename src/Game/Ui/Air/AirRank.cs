namespace Tidemark.Game;

/// <summary>Ranks what floats over the island, from the lowest to the highest. Where two things overlap, the one of the lower rank mostly hides.</summary>
public enum AirRank
{
    Clock,
    Sign,
    Arrow,
    Gain,

    /// <summary>A card that the player has had time to read.</summary>
    ReadCard,

    /// <summary>The arrow, while the hero stands idle far from his goal.</summary>
    SoughtArrow,

    /// <summary>The card of a pad beside which the hero stands.</summary>
    NextCard,
    Card,
    Tip,
    Speech,

    /// <summary>A small window that the player has opened.</summary>
    Window,
}
