namespace Tidemark.Game;

/// <summary>Marks a part of an island. An <see cref="IslandCalculator"/> moves it, and <see cref="UIIslandCellManager"/> finds its land.</summary>
public sealed class IslandPart : Component;
