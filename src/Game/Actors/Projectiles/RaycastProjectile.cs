using System.Numerics;

namespace Tidemark.Game;

/// <summary>A shot that hits in the moment in which it is fired.</summary>
public sealed class RaycastProjectile : BaseProjectile
{
    [Authored(Names = typeof(EffectNames))] private CustomVfxType _hitVfx = CustomVfxType.None;
    [Authored(Names = typeof(EffectNames))] private CustomVfxType _spawnVfx = CustomVfxType.None;

    protected override void Initialize(CharacterHealth attacker, CharacterHealth target, Vector3 position, Vector3 direction, float damage, bool critical)
    {
        base.Initialize(attacker, target, position, direction, damage, critical);
        if (World.Physics.Raycast(position, direction, out var hit, layers: ObjectLayerMask.ProjectileTarget))
        {
            if (hit.Collider?.Body.GetComponent<CharacterHealth>() is { } victim && victim.Id != attacker.Id)
                victim.TakeDamage(attacker, damage, critical, false);
            Show(_hitVfx, hit.Point, hit.Normal);
            Show(_spawnVfx, position, direction);
        }
        Destroy();
    }

    private static void Show(CustomVfxType type, Vector3 place, Vector3 direction)
    {
        if (type != CustomVfxType.None)
            CustomVfx.Create(type, place).Transform.Forward = direction;
    }
}
