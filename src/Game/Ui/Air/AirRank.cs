namespace Tidemark.Game;

/// <summary>
/// Ranks what floats over the island, from the lowest to the highest: where two things overlap, the one of the lower rank hides. Most things
/// also keep off the hero and the HUD. Headlines count as speech, but the name of the island only as a tip.
/// </summary>
public enum AirRank
{
    Clock,
    Sign,
    Arrow,
    Gain,

    /// <summary>The card of a workshop, a market or a passage, once the hero has stood there long enough to read it.</summary>
    ReadCard,

    /// <summary>The arrow, while the hero stands about far from his goal.</summary>
    SoughtArrow,

    /// <summary>The card of a pad beside which the hero stands.</summary>
    NextCard,
    Card,
    Tip,
    Speech,

    /// <summary>A small window that the player has opened.</summary>
    Window,
}
