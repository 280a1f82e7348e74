namespace Tidemark.Game;

/// <summary>Hands out the bodies of fallen enemies.</summary>
public sealed class AIEnemyDeathFactory : AIBaseDeathFactory<AIEnemyDeathFactory, AIEnemyDeath, AIEnemyType>
{
    protected override CharacterAnimator? FindFigure(AIEnemyType type) => AIEnemyFactory.FindTemplate(World.Content, type)?.Animator;
}
