namespace Tidemark.Game;

/// <summary>The kinds of money.</summary>
public enum Currency
{
    Money = 0,
    Ticket = 1,
    Gold = 2,
    Scroll = 3,
}
