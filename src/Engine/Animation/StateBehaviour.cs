namespace Tidemark.Engine;

/// <summary>Does something whenever the animator on its object comes into certain states, stays there or leaves them.</summary>
public abstract class StateBehaviour : Component
{
    /// <summary>The names of the states to react to; an empty list means all.</summary>
    [Authored] private List<string> _states = [];

    internal bool Listens(string state) => Enabled && (_states.Count == 0 || _states.Contains(state));

    protected internal virtual void OnEnter(Animator animator, StateInfo state) { }
    protected internal virtual void OnUpdate(Animator animator, StateInfo state) { }
    protected internal virtual void OnExit(Animator animator, StateInfo state) { }
}
