namespace Tidemark.Game;

/// <summary>Asks for goods to be sold at the market of its link, and leads whoever has none to where they grow.</summary>
public sealed class SellResourceMissionCondition : MissionCondition
{
    [Authored(IsMain = true)] private ResourceType _resourceType;

    private ResourceConverter? _resourceConverter;
    private GoalWatch? _watch;
    private bool _isGathering;

    public override Transform? GetCameraFocus(Transform? defaultTarget) =>
        (_watch ??= new GoalWatch(this)).Follow(present => FindSource(present) ?? defaultTarget);

    protected override void OnInitialize()
    {
        _resourceConverter = Link?.GetInteractableComponent<ResourceConverter>();
        _resourceConverter?.ResourceSold += OnResourceSold;
    }

    protected override void OnDeInitialize()
    {
        _resourceConverter?.ResourceSold -= OnResourceSold;
        _resourceConverter = null;
        _watch?.Stop();
    }

    private Transform? FindSource(Transform? present)
    {
        var bag = Save.Backpack;
        // Who has begun goes on until he has enough.
        _isGathering = bag.GetResource(_resourceType) < (_isGathering ? TargetValue - CurrentValue : 1) && bag.GetAvailablePlace(_resourceType) > 0;
        if (!_isGathering)
            return null;
        return present?.GetComponentInParent<BaseResourceEmitter>() is { Health: > 0 } ? present : Nearest.ResourceEmitter(_resourceType, includeNonReady: false)?.CameraTarget;
    }

    private void OnResourceSold(ResourceType type, int count)
    {
        if (type == _resourceType)
            CurrentValue += count;
    }
}
