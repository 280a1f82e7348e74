using System.Numerics;

namespace Tidemark.Game;

/// <summary>Strolls around the place where it stands at first, with a rest now and then.</summary>
public sealed class TestAnimal : Component
{
    [Authored] private float _range = 4;        // metres
    [Authored] private MinMax _rest = new(0.5f, 3);

    private static readonly int Direct = Animator.Id("Direct");

    private Vector3 _home;

    protected override void OnStarted() => _home = Transform.Position;
    protected override void OnEnabled() => StartRoutine(Stroll());

    protected override void OnUpdate()
    {
        var agent = GetComponent<NavAgent>()!;
        GetComponentInChildren<Animator>()!.SetFloat(Direct, agent.Velocity.Length() / agent.Speed);
    }

    private IEnumerator<Wait> Stroll()
    {
        var agent = GetComponent<NavAgent>()!;
        while (true)
        {
            yield return Wait.Seconds(World.Random.Range(_rest));
            var way = World.Random.InCircle() * _range;
            agent.SetDestination(_home + new Vector3(way.X, 0, way.Y));
            yield return Wait.Until(() => agent.RemainingDistance < 0.1f);
        }
    }
}
