namespace Tidemark.Game;

/// <summary>Who gives way over the island: of two that overlap the lower one goes. Above them all stand the hero and the HUD. Headlines count as speech.</summary>
public enum AirRank
{
    Clock,
    Sign,
    Arrow,
    Gain,

    /// <summary>The card of a pad beside which he stands.</summary>
    NextCard,
    Card,
    Tip,
    Speech,
}
