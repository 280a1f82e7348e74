namespace Tidemark.Game;

/// <summary>Hands out the numbers that tell how a value has changed.</summary>
public sealed class ChangeFlyingCounterFactory : Factory<ChangeFlyingCounterFactory, ChangeFlyingCounter>;
