namespace Tidemark.Game;

/// <summary>The kinds of money in the wallet; the value is the place in it.</summary>
public enum Currency
{
    Money = 0,
    Ticket = 1,
    Gold = 2,
    Scroll = 3,
}
