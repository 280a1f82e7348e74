using Newtonsoft.Json;

namespace Tidemark.Game;

// What the player, the workers and the buildings hold.
public sealed partial class GameSaveData
{
    [JsonProperty] private Dictionary<string, ResourceStorageContainer> _resourceStorages = [];
    [JsonProperty] private bool _isMultyConverterEnabled;

    /// <summary>Raised when the market begins to trade more kinds of goods.</summary>
    public event Action? MultiConverterEnabled;

    /// <summary>Whether the player can pay for building sites with goods that he does not have.</summary>
    public bool IsResourceReceiversDevMode { get; set; }

    public bool IsMultiConverterEnabled
    {
        get => _isMultyConverterEnabled;
        set
        {
            if (_isMultyConverterEnabled == value)
                return;
            _isMultyConverterEnabled = value;
            if (value)
                MultiConverterEnabled?.Invoke();
        }
    }

    /// <summary>What the hero carries. It also gives access to his money.</summary>
    public ResourceStorageContainer Backpack => GetStorage(ResourceStorage.PlayerStorageName);

    public ResourceStorageContainer GetStorage(string id)
    {
        if (!_resourceStorages.TryGetValue(id, out var storage))
            _resourceStorages.Add(id, storage = new ResourceStorageContainer(id));
        // The storage asks its wallet for the player's money. The link to the wallet is not saved, so it is set here.
        storage.Wallet = this;
        return storage;
    }

    /// <inheritdoc cref="ResourceStorageContainer.AddResource"/>
    public int AddResource(string storageId, ResourceType type, int count, string placement, bool force = false)
    {
        if (storageId == ResourceStorageContainer.Placement && count > 0 && !IsTradedFromTheStart(type))
            IsMultiConverterEnabled = true;
        return GetStorage(storageId).AddResource(type, count, placement, force);
    }

    /// <inheritdoc cref="ResourceStorageContainer.RemoveResource"/>
    public void RemoveResource(string storageId, ResourceType type, int count, string placement) => GetStorage(storageId).RemoveResource(type, count, placement);

    public int GetResource(string storageId, ResourceType type) => GetStorage(storageId).GetResource(type);
    public IReadOnlyDictionary<ResourceType, int> GetResources(string storageId) => GetStorage(storageId).GetResources();
    public int GetAvailablePlace(ResourceType type, string storageId) => GetStorage(storageId).GetAvailablePlace(type);
    public int GetResourcesTotal(string storageId) => GetStorage(storageId).ResourcesTotal;
    public int GetResourcesLimit(string storageId) => GetStorage(storageId).ResourcesLimit;
    public void SetResourcesLimit(string storageId, int limit) => GetStorage(storageId).ResourcesLimit = limit;
    public List<ResourceType> GetResourceTypes(string storageId) => GetStorage(storageId).GetResourceTypes();

    /// <summary>All resources that were ever in the storage.</summary>
    public HashSet<ResourceType> GetUniqueResourceTypes(string storageId) => GetStorage(storageId).UniqueCollectedResources;

    public void ClearStorage(string storageId) => GetStorage(storageId).Clear();
    public void RecalculateStorageResources(string storageId) => GetStorage(storageId).RecalculateResources();
    public void RemoveStorage(string id) => _resourceStorages.Remove(id);

    /// <summary>A storage with the limit 0 is never full.</summary>
    public bool IsStorageFull(string storageId) => GetStorage(storageId) is { ResourcesLimit: not 0 } storage && storage.ResourcesTotal >= storage.ResourcesLimit;

    public void SubscribeResourceUpdatedEvent(string storageId, ResourceStorageContainer.ResourceUpdatedAction handler) => GetStorage(storageId).ResourceUpdated += handler;
    public void UnsubscribeResourceUpdatedEvent(string storageId, ResourceStorageContainer.ResourceUpdatedAction handler) => GetStorage(storageId).ResourceUpdated -= handler;
    public void SubscribeUniqueResourceCollectedEvent(string storageId, Action<ResourceType> handler) => GetStorage(storageId).UniqueResourceCollected += handler;
    public void UnsubscribeUniqueResourceCollectedEvent(string storageId, Action<ResourceType> handler) => GetStorage(storageId).UniqueResourceCollected -= handler;
    public void SubscribeResourceLimitUpdatedEvent(string storageId, Action<int> handler) => GetStorage(storageId).StorageLimitUpdated += handler;
    public void UnsubscribeResourceLimitUpdatedEvent(string storageId, Action<int> handler) => GetStorage(storageId).StorageLimitUpdated -= handler;

    private static bool IsTradedFromTheStart(ResourceType type) => type is ResourceType.Money or ResourceType.Wood || ResourceHelper.IsShell(type);
}
