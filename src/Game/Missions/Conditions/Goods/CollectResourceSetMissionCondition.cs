namespace Tidemark.Game;

/// <summary>Asks for goods of several kinds together.</summary>
public class CollectResourceSetMissionCondition : MissionCondition
{
    [Authored(IsMain = true)] private List<ResourceType> _resourceTypes = [];

    private ResourceStorageContainer? _bag;
    private int _total;

    public IReadOnlyList<ResourceType> ResourceTypes => _resourceTypes;

    protected override void OnInitialize()
    {
        _bag = Save.Backpack;
        _total = GetTotal();
        Count(isGain: true);
        if (!WasPerformed)
            _bag.ResourceUpdated += OnResourceUpdated;
    }

    protected override void OnDeInitialize()
    {
        _bag?.ResourceUpdated -= OnResourceUpdated;
        _bag = null;
    }

    private int GetTotal() => _resourceTypes.Sum(_bag!.GetResource);

    private void OnResourceUpdated(ResourceType type, int amount, int previousAmount, string placement)
    {
        if (_resourceTypes.Contains(type))
            Count(isGain: !AnalyticsHelper.IgnorePlacements.Contains(placement));
    }

    /// <param name="isGain">False for what the player had before and only moved.</param>
    private void Count(bool isGain)
    {
        var (total, before) = (GetTotal(), _total);
        _total = total;
        if (!isGain)
            return;
        if (!IgnorePreviousReachedTarget)
            CurrentValue = UseCachedState ? Math.Max(CurrentValue, total) : total;
        else if (total > before)
            CurrentValue += total - before;
    }
}
