using System.Numerics;

namespace Tidemark.Game;

/// <summary>A slab that shakes under the hero and then falls.</summary>
public sealed class DungeonFallingFloor : BehaviourTrigger<PlayerCharacter>
{
    private const float Shake = 0.25f;              // metres
    private const float FallTime = 1;               // seconds that the hero falls before he dies

    [Authored] private DamageSource _attacker = null!;
    [Authored] private RigidBody _tile = null!;
    [Authored] private float _time = 1;             // seconds for which the slab shakes

    private (Vector3 Position, Quaternion Rotation) _initialPose;
    private bool _fell;
    private PlayerCharacter? _target;
    private Routine? _fall;
    private Location? _level;

    public void Fall()
    {
        // A hero who leaves the slab and comes back must not make it shake twice.
        if (_fall is not { IsRunning: true })
            _fall = StartRoutine(FallRoutine());
    }

    public void OnPlayerCharacterRevived()
    {
        if (_fell)
        {
            _tile.IsKinematic = true;
            (_tile.Transform.Position, _tile.Transform.Rotation) = _initialPose;
            _fell = false;
        }
        _target = null;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _initialPose = (_tile.Transform.Position, _tile.Transform.Rotation);
        _level = Location.Instance;
        _level?.PlayerCharacterRevived += OnPlayerCharacterRevived;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (_level.IsAlive())
            _level.PlayerCharacterRevived -= OnPlayerCharacterRevived;
    }

    protected override void OnBeginInteraction(PlayerCharacter target)
    {
        if (GameSettings.Instance.GodMode)
            return;
        _target = target;
        Fall();
    }

    protected override void OnEndInteraction(PlayerCharacter target) => _target = null;

    private IEnumerator<Wait> FallRoutine()
    {
        if (!_fell)
        {
            yield return Wait.For(ShakeRoutine());
            _tile.IsKinematic = false;
            _fell = true;
        }
        if (!_target.IsAlive())
            yield break;
        var victim = _target;
        _target = null;
        victim.FallFreely();
        yield return Wait.Seconds(FallTime);
        if (victim.IsAlive())
            victim.Health.TakeDamage(_attacker, float.MaxValue, critical: false, respawnAtNearestPoint: true);
    }

    private IEnumerator<Wait> ShakeRoutine()
    {
        var tile = _tile.Transform;
        for (var t = 0f; t < 1;)
        {
            t += World.Clock.DeltaTime / _time;
            tile.Position = _initialPose.Position + Shake * Unrest(t * 10) * Vector3.UnitY;
            yield return Wait.Frame;
        }
    }

    /// <summary>How far the slab is lifted, from 0 to 1. Two waves of different lengths make the shaking look irregular.</summary>
    private static float Unrest(float t) => 0.5f + 0.3f * MathF.Sin(2.1f * t) + 0.2f * MathF.Sin(5.3f * t);
}
