using System.Numerics;

namespace Tidemark.Game;

/// <summary>A building that belongs to the enemies.</summary>
public sealed class EnemyBuilding : AIEntity<EnemyBuilding, AIEnemyType>, IEnemy
{
    [Authored] private EntityId? _entityId;                     // if null, found on this object
    [Authored] private BaseAttack? _attack;
    [Authored] private CharacterHealthTrigger? _attackTrigger;

    public EntityId EntityId => _entityId ??= GetComponent<EntityId>() ?? throw new InvalidOperationException($"'{SceneObject.Path}' has no EntityId.");
    public bool IslandBattleZone { get; set; }

    public override Vector3 GetTargetPoint(Transform source) => Transform.Position;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (GameSettings.Instance.GetEnemyDescriptor(Type) is not { } descriptor)
        {
            Log.Error($"The settings do not know the enemy {Type}.");
            return;
        }
        _attack?.SetParameters(descriptor.GetDamage(), descriptor.StartAttackTime, descriptor.AttackPeriod);
        _attackTrigger?.SetRadius(descriptor.AttackRadius);
        Health?.SetParameters(descriptor.GetHealth(), descriptor.GetHealthRestore());
    }

    protected override void OnKilled(DamageSource? attacker, bool respawnAtNearestPoint)
    {
        base.OnKilled(attacker, respawnAtNearestPoint);
        if (!GameSurroundings.Current.IsIntroScene)
            ResourceEnemyDropController.Instance?.DropContents(Transform.Position, "enemy_building_kill_drop");
    }
}
