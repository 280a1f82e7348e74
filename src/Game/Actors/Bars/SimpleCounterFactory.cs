namespace Tidemark.Game;

/// <summary>Hands out the numbers that tell how much health somebody has lost.</summary>
public sealed class SimpleCounterFactory : Factory<SimpleCounterFactory, SimpleCounter>;
