namespace Tidemark.Game;

/// <summary>A counter that stands in the level.</summary>
public sealed class WorldResourceCounter : ResourceCounter;
