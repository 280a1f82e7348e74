namespace Tidemark.Game;

/// <summary>Asks for holes to be dug, whatever lies in them.</summary>
public sealed class DigHoleMissionCondition : TallyMissionCondition
{
    private GameSaveData? _save;

    protected override int Total => Save.CollectedHoleCount;
    protected override int Earlier => IgnorePreviousReachedTarget ? 0 : Total;

    // Some holes open only once the camera shows them.
    public override Transform? GetCameraFocus(Transform? defaultTarget) =>
        Follow(present => DigHoleMissionLogic.FindNext(null, present) ?? Nearest.Of(Link?.GetInteractableComponents<ResourceHole>())?.Transform)
            ?? defaultTarget;

    protected override void OnInitialize()
    {
        _save = Save;
        base.OnInitialize();
        _save.HoleCollected += Count;
        if (!WasPerformed && DigHoleMissionLogic.FindNearest() is null)
            IslandDropManager<ResourceHole>.Instance?.Renew();
    }

    protected override void OnDeInitialize()
    {
        _save?.HoleCollected -= Count;
        _save = null;
    }
}
