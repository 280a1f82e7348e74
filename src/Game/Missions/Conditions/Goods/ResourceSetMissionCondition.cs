namespace Tidemark.Game;

/// <summary>Watches how many goods of certain kinds the player carries.</summary>
public abstract class ResourceSetMissionCondition : MissionCondition
{
    [Authored(IsMain = true)] private List<ResourceType> _resourceTypes = [];

    private ResourceStorageContainer? _bag;

    public IReadOnlyList<ResourceType> ResourceTypes => _resourceTypes;

    private ResourceStorageContainer Bag => _bag ??= Save.Backpack;

    public override bool AsksFor(ResourceType type) => _resourceTypes.Contains(type);

    protected int GetTotal() => _resourceTypes.Sum(Bag.GetResource);

    protected void Watch() => Bag.ResourceUpdated += OnResourceUpdated;

    /// <param name="placement">Where the goods came from or went.</param>
    protected abstract void OnTotalChanged(string placement);

    protected override void OnDeInitialize()
    {
        _bag?.ResourceUpdated -= OnResourceUpdated;
        _bag = null;
    }

    private void OnResourceUpdated(ResourceType type, int amount, int previousAmount, string placement)
    {
        if (_resourceTypes.Contains(type))
            OnTotalChanged(placement);
    }
}
