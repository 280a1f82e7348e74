namespace Tidemark.Game;

/// <summary>Asks for goods to be sold at the market of its link.</summary>
public sealed class SellResourceMissionCondition : MissionCondition
{
    [Authored(IsMain = true)] private ResourceType _resourceType;

    private ResourceConverter? _resourceConverter;

    protected override void OnInitialize()
    {
        _resourceConverter = Link?.GetInteractableComponent<ResourceConverter>();
        _resourceConverter?.ResourceSold += OnResourceSold;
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
