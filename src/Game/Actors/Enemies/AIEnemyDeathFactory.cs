namespace Tidemark.Game;

/// <summary>Hands out fallen enemies. They look like the living.</summary>
public sealed class AIEnemyDeathFactory : TypedFactory<AIEnemyDeathFactory, AIEnemyDeath, AIEnemyType>
{
    private SceneObject? _shelf;

    protected override AIEnemyDeath? MakeTemplate(AIEnemyType type)
    {
        if (AIEnemyFactory.FindTemplate(World.Content, type) is not { } living)
            return null;
        if (_shelf is null)
        {
            _shelf = World.CreateObject("Templates", Transform);
            _shelf.SetActive(false);
        }
        var fallen = World.CreateObject($"{type}Death", _shelf.Transform);
        World.Instantiate(living.Animator.SceneObject, fallen.Transform);
        var template = fallen.AddComponent<AIEnemyDeath>();
        template.ServeAs(type);
        return template;
    }
}
