namespace Tidemark.Game;

/// <summary>Hands out the numbers that rise and fade where a value has changed.</summary>
public sealed class ChangeFlyingCounterFactory : Factory<ChangeFlyingCounterFactory, ChangeFlyingCounter>;
