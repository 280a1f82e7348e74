namespace Tidemark.Game;

/// <summary>Marks a button that takes something from the player, but has no price of its own: a ticket, or goods that he sells.</summary>
public sealed class CurrencyLoomButtonModule : LoomButtonModule, IPrice
{
    public bool IsFree => false;
}
