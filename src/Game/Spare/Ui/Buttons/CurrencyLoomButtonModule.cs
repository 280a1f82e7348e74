namespace Tidemark.Game;

/// <summary>Marks a button that has to do with money, without a price of its own.</summary>
public sealed class CurrencyLoomButtonModule : LoomButtonModule;
