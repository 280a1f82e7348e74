namespace Tidemark.Game;

/// <summary>A building of the settlement. While the hero stands there, a button shows over it.</summary>
public abstract class SettlementBuildingTrigger : ResourceCollectorTrigger
{
    [Authored] private SettlementControlButton.ControlType _type;
    [Authored] private Transform? _anchor;

    private SettlementControlButton? _controlButton;
    private GameSaveData? _save;                        // the save to which the building listens while the button is there

    public Transform Anchor => _anchor ?? Transform;

    protected virtual bool IsButtonAvailable => true;

    /// <summary>Whether a press on the button opens the screen.</summary>
    protected virtual bool IsButtonProcessingAvailable(SettlementControlButton.ControlType type) => true;

    protected abstract void ShowScreen(SettlementControlButton.ControlType type);

    protected override void OnBeginInteraction(ResourceCollector target)
    {
        if (_controlButton is not null || !IsButtonAvailable)
            return;
        _controlButton = SettlementControlButton.Create(_type, Anchor);
        _controlButton.Processed += OnProcessed;
        _save = GameSaveData.Current;
        _save.BlueprintPurchased += OnBlueprintPurchased;
    }

    protected override void OnEndInteraction(ResourceCollector target)
    {
        if (Targets.Count == 0)
            ReleaseButton()?.HideAndDestroy();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        ReleaseButton()?.Destroy();
    }

    private void OnBlueprintPurchased(string id)
    {
        if (!IsButtonAvailable)
            ReleaseButton()?.HideAndDestroy();
    }

    private void OnProcessed(SettlementControlButton button)
    {
        if (IsButtonProcessingAvailable(button.Type))
            ShowScreen(button.Type);
    }

    private SettlementControlButton? ReleaseButton()
    {
        var button = _controlButton.IsAlive() ? _controlButton : null;
        button?.Processed -= OnProcessed;
        _save?.BlueprintPurchased -= OnBlueprintPurchased;
        (_controlButton, _save) = (null, null);
        return button;
    }
}
