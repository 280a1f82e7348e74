namespace Tidemark.Game;

/// <summary>Marks a part of an island.</summary>
public sealed class IslandPart : Component;
