namespace Tidemark.Game;

/// <summary>A unit and what it stands for: 1000 and "k".</summary>
public readonly record struct UnitsTableRecord(double DecimalMultiplier, string Symbol);
