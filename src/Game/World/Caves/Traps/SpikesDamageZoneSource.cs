namespace Tidemark.Game;

/// <summary>Spikes that shoot out of the ground and sink again.</summary>
public sealed class SpikesDamageZoneSource : HitDamageZoneSource
{
    private const float MoveTime = 0.2f;            // seconds

    [Authored] private Transform _mesh = null!;
    [Authored] private Transform _show = null!;
    [Authored] private Transform _hide = null!;

    private Routine? _moveCoroutine;

    public override void Activate(bool value)
    {
        base.Activate(value);
        Move(value ? _show : _hide);
    }

    public void Move(Transform target)
    {
        _moveCoroutine?.Stop();
        _moveCoroutine = StartRoutine(DungeonMotion.Approach(_mesh, target, MoveTime));
    }
}
