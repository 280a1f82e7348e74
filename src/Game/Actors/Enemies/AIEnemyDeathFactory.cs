namespace Tidemark.Game;

/// <summary>Hands out fallen enemies. They look like the living.</summary>
public sealed class AIEnemyDeathFactory : TypedFactory<AIEnemyDeathFactory, AIEnemyDeath, AIEnemyType>
{
    protected override AIEnemyDeath? MakeTemplate(AIEnemyType type)
    {
        if (AIEnemyFactory.FindTemplate(World.Content, type) is not { } living)
            return null;
        var fallen = World.CreateObject($"{type}Death", Shelf);
        World.Instantiate(living.Animator.SceneObject, fallen.Transform);
        var template = fallen.AddComponent<AIEnemyDeath>();
        template.ServeAs(type);
        return template;
    }
}
