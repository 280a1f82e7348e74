namespace Tidemark.Game;

/// <summary>Asks for holes to be dug, whatever lies in them.</summary>
public sealed class DigHoleMissionCondition : TallyMissionCondition
{
    private GameSaveData? _save;

    protected override int Total => Save.CollectedHoleCount;
    protected override int Earlier => IgnorePreviousReachedTarget ? 0 : Total;

    // Some open only once the camera shows them.
    public override Transform? GetCameraFocus(Transform? defaultTarget) =>
        (DigHoleMissionLogic.FindNearest() ?? Nearest.Of(Link?.GetInteractableComponents<ResourceHole>()))?.Transform ?? defaultTarget;

    protected override void OnInitialize()
    {
        _save = Save;
        base.OnInitialize();
        _save.HoleCollected += OnHoleCollected;
        if (!WasPerformed && DigHoleMissionLogic.FindNearest() is null)
            IslandDropManager<ResourceHole>.Instance?.Renew();
    }

    protected override void OnDeInitialize()
    {
        _save?.HoleCollected -= OnHoleCollected;
        _save = null;
    }

    private void OnHoleCollected()
    {
        Count();
        UpdateHintArrow();
    }
}
