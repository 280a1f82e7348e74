using System.Numerics;

namespace Tidemark.Game;

/// <summary>A shot on its way.</summary>
public abstract class BaseProjectile : TypedFactoryProduct<BulletType>
{
    [Authored] private RigidBody? _rigidbody;
    [Authored] private float _speed = 10;           // metres a second

    public RigidBody? Rigidbody => _rigidbody;

    protected CharacterHealth Attacker { get; private set; } = null!;
    protected float Damage { get; private set; }
    protected bool IsCritical { get; private set; }

    /// <summary>The side of the target.</summary>
    protected string TargetMask { get; private set; } = "";

    /// <param name="direction">Of length 1, or zero for a shot that stays where it is.</param>
    public static BaseProjectile Create(BulletType type, CharacterHealth attacker, CharacterHealth target, Vector3 position, Vector3 direction, float damage, bool critical)
    {
        var projectile = ProjectilesFactory.Instance.Create(type);
        projectile.Initialize(attacker, target, position, direction, damage, critical);
        return projectile;
    }

    protected virtual void Initialize(CharacterHealth attacker, CharacterHealth target, Vector3 position, Vector3 direction, float damage, bool critical)
    {
        (Attacker, TargetMask, Damage, IsCritical) = (attacker, target.Id, damage, critical);
        Transform.Position = position;
        Transform.LookAlong(direction, Vector3.UnitY);
        _rigidbody?.Velocity = direction * _speed;
        PlayLaunch();
    }

    private void PlayLaunch()
    {
        var sounds = FeedbacksLibrary.Instance;
        var sound = Type switch
        {
            BulletType.Magic => sounds?.FireballAttack,
            BulletType.Acid => sounds?.AcidAttack,
            BulletType.Default or BulletType.Arrow or BulletType.Bolt or BulletType.Bone or BulletType.Shuriken => sounds?.BowRelease,
            _ => null,
        };
        sound?.Play();
    }
}
