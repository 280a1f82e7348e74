namespace Tidemark.Game;

/// <summary>Hands out health bars. A level without this factory shows no health bars.</summary>
public sealed class HealthBarFactory : TypedFactory<HealthBarFactory, BaseHealthBar, HealthBarType>;
