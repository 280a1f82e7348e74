namespace Tidemark.Game;

/// <summary>Hands out the numbers that show beside a collector how much he has just taken.</summary>
public sealed class CollectResourceCounterFactory : Factory<CollectResourceCounterFactory, CollectResourceCounter>;
