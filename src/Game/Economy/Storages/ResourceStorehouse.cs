namespace Tidemark.Game;

/// <summary>Lists what a storehouse holds, and gives it the room that the player's upgrades allow.</summary>
public sealed class ResourceStorehouse : Component
{
    [Authored] private ResourceStorehouseType _type;
    [Authored] private ResourceStorage _resourceStorage = null!;
    [Authored] private List<ResourceCounter> _counters = [];        // one for each kind of goods
    [Authored] private PlaceholderStorehouse? _placeholder;

    private BaseValueContainer? Capacity =>
        _type == ResourceStorehouseType.Player ? GameplayData.Instance?.PlayerStorage : GameplayData.Instance?.UndergroundStorage;

    public void UpdatePlaceholdeText(int limit) => _placeholder?.Text.Value = $"0 / {limit}";

    public void PlayerStorageValueChanged(float value)
    {
        _resourceStorage.SetResourceLimit((int)value);
        UpdatePlaceholdeText((int)value);
    }

    protected override void OnEnabled()
    {
        Capacity?.Subscribe(PlayerStorageValueChanged);
        _resourceStorage.Content.ResourceUpdated += OnResourceUpdated;
        foreach (var counter in _counters)
            Show(counter.ResourceType, _resourceStorage.GetResource(counter.ResourceType));
        ShowPlaceholder();
        UpdatePlaceholdeText(_resourceStorage.GetResourceLimit());
    }

    protected override void OnDisabled()
    {
        Capacity?.Unsubscribe(PlayerStorageValueChanged);
        _resourceStorage.Content.ResourceUpdated -= OnResourceUpdated;
    }

    private void OnResourceUpdated(ResourceType type, int amount, int previousAmount, string placement)
    {
        Show(type, amount);
        ShowPlaceholder();
    }

    private void Show(ResourceType type, int amount)
    {
        foreach (var counter in _counters)
        {
            if (counter.ResourceType == type)
                counter.SceneObject.SetActive(amount != 0);
        }
    }

    private void ShowPlaceholder() => _placeholder?.SceneObject.SetActive(!_counters.Exists(counter => counter.SceneObject.IsActive));
}
