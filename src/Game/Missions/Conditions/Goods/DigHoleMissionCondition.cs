namespace Tidemark.Game;

/// <summary>Asks the player to dig holes, whatever lies in them.</summary>
public sealed class DigHoleMissionCondition : TallyMissionCondition
{
    protected override int Total => Save.CollectedHoleCount;
    protected override int Earlier => IgnorePreviousReachedTarget ? 0 : Total;

    // When the mission begins, the camera flies to its holes. They appear only once it is there, so it must also find holes that are still hidden.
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
