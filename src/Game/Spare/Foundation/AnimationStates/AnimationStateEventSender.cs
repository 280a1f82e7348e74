namespace Tidemark.Game;

/// <summary>Sends an event at a chosen moment of an animation state.</summary>
public abstract class AnimationStateEventSender : StateBehaviour
{
    [Authored] private Mode _mode;
    [Authored] private float _delay;                // seconds after the start, or before the end if negative

    private float _time;
    private bool _done;
    private bool _isPending;

    public enum Mode
    {
        OnEnter = 0,
        OnExit = 1,
        AfterDelay = 2,
    }

    /// <summary>Sends the event now, even if it was sent before.</summary>
    public void ForceSend()
    {
        _done = true;
        _isPending = false;
        Send();
    }

    protected abstract void Send();

    protected override void OnEnter(Animator animator, StateInfo state)
    {
        if (_isPending)
            return;
        (_isPending, _done) = (true, false);
        _time = _delay < 0 ? MathF.Max(state.Length + _delay, 0) : MathF.Min(_delay, state.Length);
        if (_mode == Mode.OnEnter || _mode == Mode.AfterDelay && _delay == 0)
            SendOnce();
    }

    protected override void OnUpdate(Animator animator, StateInfo state)
    {
        if (_mode != Mode.AfterDelay || _done)
            return;
        _time -= World.Clock.UnscaledDeltaTime;
        if (_time <= 0)
            SendOnce();
    }

    protected override void OnExit(Animator animator, StateInfo state)
    {
        if (_mode == Mode.OnExit)
            SendOnce();
    }

    private void SendOnce()
    {
        if (!_done)
            ForceSend();
    }
}
