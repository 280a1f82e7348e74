namespace Tidemark.Game;

/// <summary>Asks the player to dig holes, whatever lies in them.</summary>
public sealed class DigHoleMissionCondition : TallyMissionCondition
{
    protected override int Total => Save.CollectedHoleCount;
    protected override int Earlier => IgnorePreviousReachedTarget ? 0 : Total;

    // The mission's own holes open only when the camera gets there. So the goal may be a closed hole.
    public override Transform? GetCameraFocus(Transform? defaultTarget) =>
        Follow(present => DigHoleMissionLogic.FindNext(null, present) ?? Nearest.Of(Link?.GetInteractableComponents<ResourceHole>())?.Transform)
            ?? defaultTarget;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        Save.HoleCollected += Count;
        if (!WasPerformed && DigHoleMissionLogic.FindNearest() is null)
            IslandDropManager<ResourceHole>.Instance?.Renew();
    }

    protected override void OnDeInitialize() => Save.HoleCollected -= Count;
}
