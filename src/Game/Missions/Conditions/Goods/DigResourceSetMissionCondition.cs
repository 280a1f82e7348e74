namespace Tidemark.Game;

/// <summary>Asks for goods that lie in holes, and leads from one hole to the next.</summary>
public class DigResourceSetMissionCondition : CollectResourceSetMissionCondition
{
    private GoalWatch? _holes;

    public override Transform? GetCameraFocus(Transform? defaultTarget) =>
        (_holes ??= new GoalWatch(this)).Follow(present => DigHoleMissionLogic.FindNext(defaultTarget, present) ?? defaultTarget);

    protected override void OnDeInitialize()
    {
        _holes?.Stop();
        base.OnDeInitialize();
    }
}
