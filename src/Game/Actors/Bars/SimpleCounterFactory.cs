namespace Tidemark.Game;

/// <summary>Hands out the numbers that rise where a blow lands.</summary>
public sealed class SimpleCounterFactory : Factory<SimpleCounterFactory, SimpleCounter>;
