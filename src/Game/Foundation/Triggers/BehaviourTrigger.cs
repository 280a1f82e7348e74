namespace Tidemark.Game;

/// <summary>An area that reacts to components of one kind when they enter and leave it.</summary>
/// <remarks>
/// <see cref="OnBeginInteraction"/> is called for each collider of a visitor, so it may be called more often than <see cref="OnEndInteraction"/>.
/// When the area itself is switched off, <see cref="OnEndInteraction"/> is not called: tidy up in <see cref="OnDisabled"/>.
/// </remarks>
public abstract class BehaviourTrigger<T> : Component where T : class
{
    private readonly Action<ITriggerTarget> _onTargetDisabled;
    private bool _isApplicationPaused;

    protected BehaviourTrigger() => _onTargetDisabled = OnTargetDisabled;

    /// <summary>The visitors. One may leave while you go through the list: go backwards, or through a copy.</summary>
    public List<T> Targets { get; } = [];

    protected override void OnEnabled() => Targets.Clear();

    protected override void OnDisabled()
    {
        foreach (var target in Targets)
            StopListening(target);
        Targets.Clear();
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.Body.GetComponent<T>() is not { } target || !IsValid(target))
            return;
        if (!Targets.Contains(target))
        {
            if (target is ITriggerTarget leaving)
                leaving.Disabled += _onTargetDisabled;
            Targets.Add(target);
        }
        OnBeginInteraction(target);
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (other.Body.GetComponent<T>() is not { } target || !IsValid(target))
            return;
        if (Targets.Remove(target))
            StopListening(target);
        OnEndInteraction(target);
    }

    protected override void OnApplicationPause(bool paused) => _isApplicationPaused = paused;

    protected virtual bool IsValid(T target) => true;
    protected virtual void OnBeginInteraction(T target) { }
    protected virtual void OnEndInteraction(T target) { }

    private void StopListening(T target)
    {
        if (target is ITriggerTarget leaving)
            leaving.Disabled -= _onTargetDisabled;
    }

    private void OnTargetDisabled(ITriggerTarget leaving)
    {
        if (_isApplicationPaused)
            return;
        leaving.Disabled -= _onTargetDisabled;
        var target = (T)leaving;
        Targets.Remove(target);
        OnEndInteraction(target);
    }
}
