namespace Tidemark.Game;

/// <summary>Asks the player to sell goods at the market that the mission's <see cref="IslandMissionLink"/> names.</summary>
public sealed class SellResourceMissionCondition : MissionCondition
{
    [Authored(IsMain = true)] private ResourceType _resourceType;

    private readonly GoodsErrand _errand = new();
    private ResourceConverter? _resourceConverter;

    public override int CountToSell(ResourceType type) => type == _resourceType ? TargetValue - CurrentValue : 0;

    public override Transform? GetCameraFocus(Transform? defaultTarget) =>
        Follow(present => _errand.FindGoods(_resourceType, 1, TargetValue - CurrentValue, present) ?? defaultTarget);

    protected override void OnInitialize()
    {
        _resourceConverter = Link?.GetInteractableComponent<ResourceConverter>();
        _resourceConverter?.ResourceSold += OnResourceSold;
        CurrentValue += _resourceConverter?.TakeUncounted(_resourceType) ?? 0;
    }

    protected override void OnDeInitialize()
    {
        _resourceConverter?.ResourceSold -= OnResourceSold;
        _resourceConverter = null;
    }

    private void OnResourceSold(ResourceType type, int count)
    {
        if (type == _resourceType)
            CurrentValue += count;
    }
}
