using System.Numerics;

namespace Tidemark.Game;

/// <summary>An animal that strolls around its place.</summary>
public sealed class Stroller : Component
{
    [Authored] private float _range = 4;        // metres
    [Authored] private MinMax _rest = new(0.5f, 3);

    private static readonly int Direct = Animator.Id("Direct");

    private NavAgent _agent = null!;
    private Animator? _animator;
    private Vector3 _home;

    protected override void OnCreated()
    {
        (_agent, _animator) = (GetComponent<NavAgent>()!, GetComponentInChildren<Animator>());
        _agent.IsCareful = true;
    }

    protected override void OnStarted() => _home = Transform.Position;
    protected override void OnEnabled() => StartRoutine(Stroll());
    protected override void OnUpdate() => _animator?.SetFloat(Direct, _agent.Velocity.Length() / _agent.Speed);

    private IEnumerator<Wait> Stroll()
    {
        var arrival = Wait.Until(() => _agent.RemainingDistance < 0.1f);
        while (true)
        {
            yield return Wait.Seconds(World.Random.Range(_rest));
            var way = World.Random.InCircle() * _range;
            _agent.SetDestination(_home + new Vector3(way.X, 0, way.Y));
            yield return arrival;
        }
    }
}
