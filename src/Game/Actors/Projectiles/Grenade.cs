using System.Numerics;

namespace Tidemark.Game;

/// <summary>A grenade. Before it bursts, it shows how far the blast will reach.</summary>
public sealed class Grenade : BaseProjectile
{
    [Authored] private GrenadeType _grenadeType;
    [Authored(Names = typeof(EffectNames))] private CustomVfxType _explosionVfx = CustomVfxType.FxGreandeExplosion;
    [Authored] private float _radius = 1;
    [Authored] private float _explosionTime = 1;                // seconds
    [Authored] private Transform _explosionIndicator = null!;       // its model is two metres wide
    [Authored] private Transform _explosionIndicatorDot = null!;    // grows until it fills the indicator
    [Authored] private SimpleCharacterHealthTrigger _trigger = null!;
    [Authored] private GameplayCamera.ShakeType _shake = GameplayCamera.ShakeType.None;

    private Routine? _explosionRoutine;

    protected override void Initialize(CharacterHealth attacker, CharacterHealth target, Vector3 position, Vector3 direction, float damage, bool critical)
    {
        _trigger.TargetMask = target.Id;
        if (GameSettings.Instance.GetGrenadeDescriptor(_grenadeType) is { } grenade)
            (_radius, _explosionTime) = (grenade.Radius, grenade.ExplosionTime);
        _explosionRoutine = null;
        _explosionIndicator.LocalScale = Vector3.Zero;
        _explosionIndicatorDot.LocalScale = Vector3.Zero;
        base.Initialize(attacker, target, position, direction, damage, critical);
        if (Rigidbody is { } body)
            Lob(body, target);
        else
            BeginExplosion();
    }

    protected override void OnCollisionEnter(Collider? other) => BeginExplosion();

    // The grenade may roll, but the mark lies flat.
    protected override void OnUpdate() => _explosionIndicator.Rotation = Quaternion.Identity;

    /// <summary>Thrown straight, the grenade would fall short of a target far away.</summary>
    private void Lob(RigidBody body, CharacterHealth target)
    {
        var way = (target.Transform.Position - Transform.Position) with { Y = 0 };
        var speed = (body.Velocity with { Y = 0 }).Length();
        if (speed > 0)
            body.Velocity += Vector3.UnitY * (way.Length() / speed * RigidBody.Gravity / 2);
    }

    private void BeginExplosion()
    {
        if (_explosionRoutine is null && SceneObject.IsActiveInHierarchy)
            _explosionRoutine = StartRoutine(ExplosionRoutine());
    }

    private IEnumerator<Wait> ExplosionRoutine()
    {
        if (Rigidbody is { } body)
            (body.Velocity, body.AngularVelocity) = (Vector3.Zero, Vector3.Zero);
        _explosionIndicator.LocalScale = new Vector3(_radius);
        for (var t = 0f; t < 1;)
        {
            t += World.Clock.DeltaTime / _explosionTime;
            _explosionIndicatorDot.LocalScale = new Vector3(Math.Min(t, 1));
            yield return Wait.Frame;
        }
        CustomVfx.Create(_explosionVfx, Transform.Position);
        for (var i = _trigger.Targets.Count - 1; i >= 0; i--)
        {
            // The death of a victim may take others off the list, too.
            if (i < _trigger.Targets.Count)
                _trigger.Targets[i].TakeDamage(Attacker, Damage, IsCritical, false);
        }
        GameplayCamera.Instance?.DoShake(_shake);
        Destroy();
    }
}
