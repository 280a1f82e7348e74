namespace Tidemark.Game;

/// <summary>Hands out enemies.</summary>
public sealed class AIEnemyFactory : TypedFactory<AIEnemyFactory, AIEnemy, AIEnemyType>
{
    protected override AIEnemy? MakeTemplate(AIEnemyType type) => FindTemplate(World.Content, type);

    internal static AIEnemy? FindTemplate(ContentLibrary content, AIEnemyType type) => content.FindPrefab($"{type}Enemy")?.GetComponent<AIEnemy>();
}
