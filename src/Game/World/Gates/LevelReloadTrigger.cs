namespace Tidemark.Game;

/// <summary>Sends the hero through a gate, once.</summary>
public sealed class LevelReloadTrigger : BehaviourTrigger<PlayerCharacter>
{
    [Authored] private BaseGate? _caveGate;                  // the one above unless content names another
    [Authored] private Transform _returnPose = null!;       // where he stands when he comes back

    public event Action? Entered;

    /// <summary>The gate has let him through.</summary>
    public bool WasEntered { get; private set; }

    private BaseGate? Gate => _caveGate ??= GetComponentInParent<BaseGate>();

    public void SetEntered() => SetEntered(true);
    public void SetEntered(bool value) => WasEntered = value;

    protected override void OnBeginInteraction(PlayerCharacter target)
    {
        if (WasEntered)
            return;
        Gate?.EnterToGate(target, _returnPose.Position, SetEntered);
        Entered?.Invoke();
    }

    protected override void OnEndInteraction(PlayerCharacter target) => Gate?.LeaveGate(target);
}
