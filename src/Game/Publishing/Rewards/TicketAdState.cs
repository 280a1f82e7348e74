namespace Tidemark.Game;

/// <summary>Whether a reward costs a ticket or a video.</summary>
public enum TicketAdState
{
    None = -1,
    Ticket = 0,
    Ads = 1,
}
