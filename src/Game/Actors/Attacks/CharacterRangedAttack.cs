using System.Numerics;

namespace Tidemark.Game;

/// <summary>Shoots at the nearest enemy that the character sees.</summary>
public sealed class CharacterRangedAttack : BaseCharacterAttack, IRangedAttack
{
    [Authored] private Transform? _bulletAnchor;                // the muzzle
    [Authored] private bool _smoothAim;

    private Routine? _aimRoutine;

    [field: Authored] public BulletType BulletType { get; set; }

    /// <summary>Takes the place of the attack's own muzzle.</summary>
    public Transform? BulletAnchor { get; set; }

    /// <summary>Plays when the character begins to aim.</summary>
    public Vfx? Vfx { get; set; }

    public CharacterHealth? CurrentTarget { get; set; }

    public void BeginAttackEnemy(CharacterHealth enemy)
    {
        TakeTool();
        Vfx?.Play();
        BeginAttackFeedback();
        PlayBlow();
        if (_smoothAim)
            Aim();
        else
            Body.Forward = DirectionTo(enemy);
    }

    public void AttackEnemy(CharacterHealth enemy)
    {
        var height = enemy.GetComponent<Collider>() is { } body ? body.Bounds.Center.Y : enemy.Transform.Position.Y;
        var muzzle = (BulletAnchor ?? _bulletAnchor ?? Transform).Position;
        AttackFeedback();
        if (Attacker == Doings.Current.Hero?.Health)
            Doings.Current.NoteShot();
        var damage = GetDamage(out var critical);
        var way = Vectors.Direction(enemy.Transform.Position with { Y = height } - muzzle);
        BaseProjectile.Create(BulletType, Attacker, enemy, muzzle, way, damage, critical);
    }

    /// <summary>Turns softly to the present target.</summary>
    public void Aim()
    {
        _aimRoutine?.Stop();
        _aimRoutine = StartRoutine(AimRoutine());
    }

    protected override IEnumerator<Wait> AttackRoutine() => ShootRoutine(this);

    private IEnumerator<Wait> AimRoutine()
    {
        for (var t = 0f; t < 1 && CurrentTarget.IsAlive();)
        {
            t += World.Clock.DeltaTime;
            Body.Forward = Vector3.Lerp(Body.Forward, DirectionTo(CurrentTarget), Math.Min(t, 1));
            yield return Wait.Frame;
        }
    }
}
