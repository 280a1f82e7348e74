namespace Tidemark.Game;

/// <summary>Hands out fallen animals.</summary>
public sealed class AIAnimalDeathFactory : AIBaseDeathFactory<AIAnimalDeathFactory, AIAnimalDeath, AIAnimalType>
{
    protected override CharacterAnimator? FindFigure(AIAnimalType type) => AIAnimalFactory.FindTemplate(World.Content, type)?.Animator;
}
