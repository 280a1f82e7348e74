namespace Tidemark.Game;

/// <summary>Hands out the signs that a site needs a blueprint.</summary>
public sealed class BlueprintLockIndicatorFactory : Factory<BlueprintLockIndicatorFactory, BlueprintLockIndicator>;
