namespace Tidemark.Game;

/// <summary>Hands out health bars. A level without it shows none.</summary>
public sealed class HealthBarFactory : TypedFactory<HealthBarFactory, BaseHealthBar, HealthBarType>;
