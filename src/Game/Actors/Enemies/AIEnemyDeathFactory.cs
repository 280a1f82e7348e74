namespace Tidemark.Game;

/// <summary>Hands out fallen enemies.</summary>
public sealed class AIEnemyDeathFactory : TypedFactory<AIEnemyDeathFactory, AIEnemyDeath, AIEnemyType>;
