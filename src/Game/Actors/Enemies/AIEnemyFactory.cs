namespace Tidemark.Game;

/// <summary>Hands out enemies.</summary>
public sealed class AIEnemyFactory : TypedFactory<AIEnemyFactory, AIEnemy, AIEnemyType>;
