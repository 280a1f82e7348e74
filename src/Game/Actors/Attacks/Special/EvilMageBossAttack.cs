using System.Numerics;

namespace Tidemark.Game;

/// <summary>Shots fly off in six directions, which lines on the ground show beforehand.</summary>
public sealed class EvilMageBossAttack : AISuperAttack
{
    private const int Rings = 3;
    private const int Shots = 6;
    private const float WarningTime = 0.5f;         // seconds

    [Authored] private BulletType _bulletType;
    [Authored] private BaseAimMultyLine _aimMultyLine = null!;

    protected override void OnDisabled()
    {
        base.OnDisabled();
        AIEnemy.Attack.CanAttack = true;
    }

    protected override IEnumerator<Wait> Attack(CharacterHealth target)
    {
        var attack = AIEnemy.Attack;
        attack.CanAttack = false;
        yield return Wait.For(_aimMultyLine.BeginAttack(WarningTime));
        AIEnemy.Animator.DoCharacterAction(CharacterAction.SuperAttack);
        var facing = MathF.Atan2(Transform.Forward.X, Transform.Forward.Z);
        var descriptor = EnemySuperAttackDescriptor!;
        for (var ring = 0; ring < Rings; ring++)
        {
            for (var shot = Shots; shot > 0 && target.IsAlive(); shot--)
            {
                var (x, z) = MathF.SinCos(shot * MathF.Tau / Shots + facing);
                BaseProjectile.Create(_bulletType, AIEnemy.Health!, target, Transform.Position, new Vector3(x, 0, z), descriptor.GetDamage(), critical: false);
            }
            yield return Wait.Seconds(descriptor.AttackTime / Rings);
        }
        attack.CanAttack = true;
    }
}
