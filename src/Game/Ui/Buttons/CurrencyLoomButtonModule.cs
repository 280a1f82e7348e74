namespace Tidemark.Game;

/// <summary>Marks a button that takes something from the wallet, but has no price of its own, such as one that takes a ticket.</summary>
public sealed class CurrencyLoomButtonModule : LoomButtonModule, IPrice
{
    public bool IsFree => false;
}
