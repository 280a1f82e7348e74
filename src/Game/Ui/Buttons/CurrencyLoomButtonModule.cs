namespace Tidemark.Game;

/// <summary>Marks a button that is not free, although it has no price. It takes a ticket, or the goods that the player sells.</summary>
public sealed class CurrencyLoomButtonModule : LoomButtonModule, IPrice
{
    public bool IsFree => false;
}
