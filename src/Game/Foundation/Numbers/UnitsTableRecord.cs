namespace Tidemark.Game;

/// <summary>A unit and the number that it stands for, such as "k" for 1000.</summary>
public readonly record struct UnitsTableRecord(double DecimalMultiplier, string Symbol);
