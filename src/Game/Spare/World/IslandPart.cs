namespace Tidemark.Game;

/// <summary>Marks what an <see cref="IslandCalculator"/> moves.</summary>
public sealed class IslandPart : Component;
