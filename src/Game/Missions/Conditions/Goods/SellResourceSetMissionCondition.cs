namespace Tidemark.Game;

/// <summary>Asks for goods of several kinds to leave the bag, by selling or paying. It also counts what left while the game was closed.</summary>
public sealed class SellResourceSetMissionCondition : MissionCondition
{
    [Authored(IsMain = true)] private List<ResourceType> _resourceTypes = [];

    private ResourceStorageContainer? _bag;
    private int _total;

    public IReadOnlyList<ResourceType> ResourceTypes => _resourceTypes;

    protected override void OnInitialize()
    {
        _bag = Save.Backpack;
        _total = Save.GetTutorialAdditionalStateValue(TutorialId) is var stored and > 0 ? stored : GetTotal();
        _bag.ResourceUpdated += OnResourceUpdated;
        Count();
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
            Count();
    }

    private void Count()
    {
        var (total, before) = (GetTotal(), _total);
        _total = total;
        Save.SetTutorialAdditionalStateValue(TutorialId, total);
        if (total < before)
            CurrentValue += before - total;
    }
}
