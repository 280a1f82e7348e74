namespace Tidemark.Game;

/// <summary>Hands out the signs of missing blueprints.</summary>
public sealed class BlueprintLockIndicatorFactory : Factory<BlueprintLockIndicatorFactory, BlueprintLockIndicator>;
