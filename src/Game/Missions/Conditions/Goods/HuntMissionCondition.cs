namespace Tidemark.Game;

/// <summary>Asks for goods that wild animals leave, and leads to the nearest: what lies there already, or who still runs about.</summary>
public sealed class HuntMissionCondition : CollectResourceMissionCondition
{
    private GoalWatch? _hunt;

    public override Transform? GetCameraFocus(Transform? defaultTarget) => (_hunt ??= new GoalWatch(this)).Follow(FindQuarry) ?? base.GetCameraFocus(defaultTarget);

    protected override void OnDeInitialize()
    {
        _hunt?.Stop();
        base.OnDeInitialize();
    }

    // What lies there goes bad, and nobody has to shoot it first.
    private Transform? FindQuarry(Transform? present) =>
        Nearest.Quarry(ResourceFactory.Instance.ActiveProducts, present, pickup => pickup.Type == ResourceType && !pickup.WasCollected && pickup.IsReadyToCollect()
            && !AnalyticsHelper.IgnorePlacements.Contains(pickup.Placement))         // what he has thrown away does not count
        ?? Nearest.Quarry(AIAnimalFactory.Instance.ActiveProducts, present, animal => animal is AIAnimal { Health.Alive: true } prey && prey.ResourceForHunt == ResourceType);
}
