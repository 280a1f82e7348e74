namespace Tidemark.Game;

/// <summary>A place where enemies appear.</summary>
public class AIEnemySpawnPoint : Component
{
    [Authored] private EntityId? _entityId;                 // if null, found on this object
    [Authored(IsMain = true)] private List<AIEnemyType> _types = [];
    [Authored] private float? _ownHealth;                   // if null, the health of the enemy's kind

    public AIEnemy? Enemy { get; private protected set; }

    /// <param name="random">The same numbers give the same enemies, so that a cave can look alike on the next visit.</param>
    /// <param name="index">The number in the enemy's id.</param>
    public AIEnemy Create(Random random, int index)
    {
        var type = _types.Count > 0 ? _types[random.Next(_types.Count)] : AIEnemyType.SkeletonSwordsman;
        var enemy = AIEnemy.Create(type, Transform.Position, Transform.Rotation, disableDrop: false, _ownHealth);
        enemy.EntityId.ChangeId((_entityId ??= GetComponent<EntityId>())?.Id ?? SceneObject.Name, index);
        return Enemy = enemy;
    }
}
