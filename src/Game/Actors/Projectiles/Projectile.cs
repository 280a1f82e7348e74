using System.Numerics;

namespace Tidemark.Game;

/// <summary>A shot that flies straight ahead.</summary>
public class Projectile : BaseProjectile
{
    private const float LifeTime = 3;               // seconds

    [Authored] private Transform? _meshToRotate;
    [Authored] private Vector3 _localAxis = Vector3.UnitY;
    [Authored] private float _rotationSpeed = 1;    // degrees a second

    /// <summary>Whether the shot hurts nobody any more.</summary>
    protected bool IsSpent { get; private set; }

    protected override void Initialize(CharacterHealth attacker, CharacterHealth target, Vector3 position, Vector3 direction, float damage, bool critical)
    {
        IsSpent = false;
        base.Initialize(attacker, target, position, direction, damage, critical);
        StartRoutine(EndRoutine());
    }

    public override void Destroy()
    {
        IsSpent = true;
        Rigidbody?.Velocity = Vector3.Zero;
        Return();
    }

    /// <summary>Returns the shot to its pool.</summary>
    protected virtual void Return() => base.Destroy();

    protected override void OnPhysicsStep()
    {
        if (Rigidbody is { IsKinematic: true } body)
            Transform.Position += body.Velocity * Clock.Step;
    }

    protected override void OnUpdate()
    {
        if (_meshToRotate is not null)
            _meshToRotate.LocalRotation *= Quaternion.CreateFromAxisAngle(_localAxis, float.DegreesToRadians(_rotationSpeed * World.Clock.DeltaTime));
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (IsSpent)
            return;
        if (other.SceneObject.Layer == ObjectLayer.Player)
        {
            if (other.SceneObject.GetComponent<CharacterHealth>() is not { } target || !TargetMask.Contains(target.Id, StringComparison.Ordinal))
                return;
            target.TakeDamage(Attacker, Damage, IsCritical, false);
        }
        if (Type is BulletType.Default or BulletType.Arrow or BulletType.Bolt or BulletType.Bone or BulletType.Shuriken)
            FeedbacksLibrary.Instance?.ArrowHit.Play();
        Destroy();
    }

    private IEnumerator<Wait> EndRoutine()
    {
        yield return Wait.Seconds(LifeTime);
        if (!IsSpent)
            Destroy();
    }
}
