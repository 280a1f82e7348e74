using System.Numerics;

namespace Tidemark.Game;

/// <summary>The gun of a tower. It turns towards its target by itself, and shoots where it points.</summary>
/// <remarks>The muzzle is at the back of the tower's top, so the top turns its back to the target.</remarks>
public sealed class BuildingRangedAttack : BaseAttack, IRangedAttack
{
    [Authored] private Transform _tower = null!;
    [Authored] private Transform _barrel = null!;
    [Authored] private Transform _bulletAnchor = null!;
    [Authored] private float _angulatSpeed = 90;            // degrees a second
    [Authored] private float _maxBarrelAngle = 30;

    private Routine? _aimRoutine;

    [field: Authored] public BulletType BulletType { get; set; }

    public CharacterHealth? CurrentTarget { get; set; }

    /// <summary>Nothing to do, as the gun turns to its target by itself.</summary>
    public void BeginAttackEnemy(CharacterHealth enemy) { }

    public void AttackEnemy(CharacterHealth enemy)
    {
        var damage = GetDamage(out var critical);
        BaseProjectile.Create(BulletType, Attacker, enemy, _bulletAnchor.Position, _bulletAnchor.Forward, damage, critical);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _aimRoutine = null;
    }

    protected override void OnTargetAdded(CharacterHealth target)
    {
        if (_aimRoutine is not { IsRunning: true })
            _aimRoutine = StartRoutine(AimRoutine());
        base.OnTargetAdded(target);
    }

    protected override void NoTargets()
    {
        base.NoTargets();
        _aimRoutine?.Stop();
        _aimRoutine = null;
    }

    protected override IEnumerator<Wait> AttackRoutine() => ShootRoutine(this);

    private IEnumerator<Wait> AimRoutine()
    {
        while (true)
        {
            var step = _angulatSpeed * World.Clock.DeltaTime;
            var (away, pitch) = (_tower.Parent?.Forward ?? Vector3.UnitZ, 0f);
            if (CurrentTarget.IsAlive())
            {
                var way = _tower.Position - CurrentTarget.Transform.Position;
                away = Vectors.Direction(way with { Y = 0 });
                var elevation = float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector3.Dot(away, Vectors.Direction(way)), -1, 1)));
                pitch = -Math.Min(elevation, _maxBarrelAngle);
            }
            _barrel.LocalRotation = TurnTowards(_barrel.LocalRotation, Vectors.Turn(pitch, 0, 0), step);
            if (Vectors.TryLook(away, Vector3.UnitY, out var wanted))
                _tower.Rotation = TurnTowards(_tower.Rotation, wanted, step);
            yield return Wait.Frame;
        }
    }

    /// <param name="step">The largest turn, in degrees.</param>
    private static Quaternion TurnTowards(Quaternion from, Quaternion to, float step)
    {
        var angle = float.RadiansToDegrees(2 * MathF.Acos(Math.Min(1, MathF.Abs(Quaternion.Dot(from, to)))));
        return angle <= step ? to : Quaternion.Slerp(from, to, step / angle);
    }
}
