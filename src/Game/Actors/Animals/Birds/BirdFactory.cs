namespace Tidemark.Game;

/// <summary>Hands out birds.</summary>
public sealed class BirdFactory : TypedFactory<BirdFactory, Bird, BirdType>;
