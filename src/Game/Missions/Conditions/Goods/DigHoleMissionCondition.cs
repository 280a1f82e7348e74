namespace Tidemark.Game;

/// <summary>Asks the player to dig holes, whatever lies in them.</summary>
public sealed class DigHoleMissionCondition : TallyMissionCondition
{
    protected override int Total => Save.CollectedHoleCount;
    protected override int Earlier => IgnorePreviousReachedTarget ? 0 : Total;

    // If no hole can be dug yet, the camera flies to a hidden one. The mission's own holes appear only when the camera is there.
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
