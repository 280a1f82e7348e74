namespace Tidemark.Game;

/// <summary>Asks for goods that lie in holes, and leads from one hole to the next.</summary>
public class DigResourceSetMissionCondition : CollectResourceSetMissionCondition
{
    public override Transform? GetCameraFocus(Transform? defaultTarget) =>
        Follow(present => DigHoleMissionLogic.FindNext(defaultTarget, present) ?? defaultTarget);
}
