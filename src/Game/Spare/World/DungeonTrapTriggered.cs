namespace Tidemark.Game;

/// <summary>A trap that runs to and fro while somebody is in its area.</summary>
public sealed class DungeonTrapTriggered : BehaviourTrigger<CharacterHealth>
{
    [Authored] private RigidBody _trap = null!;
    [Authored] private NavObstacle _obstacle = null!;       // leads characters around the trap
    [Authored] private Transform _from = null!;
    [Authored] private Transform _to = null!;
    [Authored] private float _speed = 1;                    // metres a second

    private Routine? _moveCoroutine;
    private int _targetCount;

    protected override void OnBeginInteraction(CharacterHealth target)
    {
        _obstacle.Enabled = true;
        _targetCount++;
        if (_moveCoroutine is not { IsRunning: true })
            _moveCoroutine = StartRoutine(Run());
    }

    protected override void OnEndInteraction(CharacterHealth target) => _targetCount--;

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _targetCount = 0;
    }

    private IEnumerator<Wait> Run()
    {
        while (_targetCount > 0)
        {
            yield return Wait.For(DungeonMotion.Move(_trap, _from, _to, _speed));
            yield return Wait.For(DungeonMotion.Move(_trap, _to, _from, _speed));
        }
    }
}
