namespace Tidemark.Game;

/// <summary>The kinds of money. The value is the index in the wallet.</summary>
public enum Currency
{
    Money = 0,
    Ticket = 1,
    Gold = 2,
    Scroll = 3,
}
