namespace Tidemark.Game;

/// <summary>Bars the way to the king of the reef until the hero has the trident and is sent there.</summary>
public sealed class CthulhuBound : BehaviourTrigger<PlayerCharacter>
{
    [Authored(IsMain = true)] private NavObstacle _obstacle = null!;

    private GameSaveData? _save;
    private BaseValueContainer? _trident;

    public bool Locked { get => _obstacle.Enabled; set => _obstacle.Enabled = value; }

    public void TryUnlock()
    {
        var save = GameSaveData.Current;
        Locked = !(save.GetLevel(UpgradeType.TridentTool) > 0 && save.WasTutorialStarted(Mission.KillCthulhu));
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _trident = GameplayData.Instance?.Trident;
        _trident?.Subscribe(OnTridentChanged);
        _save = GameSaveData.Current;
        _save.CurrentTutorialChanged += OnTutorialChanged;
        TryUnlock();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _trident?.Unsubscribe(OnTridentChanged);
        _save?.CurrentTutorialChanged -= OnTutorialChanged;
    }

    protected override void OnBeginInteraction(PlayerCharacter target)
    {
        if (Locked)
            target.ResourceCollector.MessageInfoHandlerResource?.ShowMessage(UpgradeType.TridentTool, 1);
    }

    protected override void OnEndInteraction(PlayerCharacter target)
    {
        if (Locked)
            target.ResourceCollector.MessageInfoHandlerResource?.HideMessage();
    }

    private void OnTridentChanged(float value) => TryUnlock();
    private void OnTutorialChanged(string id) => TryUnlock();
}
