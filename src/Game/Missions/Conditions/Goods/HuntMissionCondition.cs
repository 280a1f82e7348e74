namespace Tidemark.Game;

/// <summary>Asks for goods that wild animals leave, and leads to the nearest: what lies there already, or who still runs about.</summary>
public sealed class HuntMissionCondition : CollectResourceMissionCondition
{
    private GoalWatch? _hunt;

    public override Transform? GetCameraFocus(Transform? defaultTarget) => (_hunt ??= new GoalWatch(this)).Follow(present => Nearest.Game(ResourceType, present)) ?? base.GetCameraFocus(defaultTarget);

    protected override void OnDeInitialize()
    {
        _hunt?.Stop();
        base.OnDeInitialize();
    }
}
