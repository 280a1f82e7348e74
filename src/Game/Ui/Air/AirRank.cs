namespace Tidemark.Game;

/// <summary>Who gives way over the island: of two that overlap the lower one goes. Above them all stand the hero and the HUD. Headlines count as speech.</summary>
public enum AirRank
{
    Clock,
    Sign,
    Arrow,
    Gain,

    /// <summary>What a workshop holds, for who has stood there long enough to read it.</summary>
    ReadCard,

    /// <summary>The arrow of who stands about far from his goal.</summary>
    SoughtArrow,

    /// <summary>The card of a pad beside which he stands.</summary>
    NextCard,
    Card,
    Tip,
    Speech,

    /// <summary>A small window that the player has opened.</summary>
    Window,
}
