namespace Tidemark.Game;

/// <summary>Hands out shots.</summary>
public sealed class ProjectilesFactory : TypedFactory<ProjectilesFactory, BaseProjectile, BulletType>;
