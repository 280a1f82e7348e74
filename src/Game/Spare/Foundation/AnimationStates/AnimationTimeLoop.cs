namespace Tidemark.Game;

/// <summary>Sets a trigger of the animator when a state has lasted for some time.</summary>
public sealed class AnimationTimeLoop : StateBehaviour
{
    [Authored] private float _time = 1;             // seconds
    [Authored] private string _exitTrigger = "";

    private float _timer;
    private bool _finished;

    protected override void OnEnter(Animator animator, StateInfo state) => (_timer, _finished) = (0, false);

    protected override void OnUpdate(Animator animator, StateInfo state)
    {
        _timer += World.Clock.DeltaTime;
        if (_finished || _timer <= _time)
            return;
        _finished = true;
        animator.SetTrigger(_exitTrigger);
    }
}
