namespace Tidemark.Game;

/// <summary>Ranks what floats over the island: of two that overlap, the lower goes. Above all stand hero and HUD. Headlines count as speech.</summary>
public enum AirRank
{
    Clock,
    Sign,
    Arrow,
    Gain,

    /// <summary>The card of a workshop, once the hero has stood there long enough to read it.</summary>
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
