namespace Tidemark.Game;

/// <summary>Connects a thing in the world, such as a chest or a backpack, with its storage in the save.</summary>
public sealed partial class ResourceStorage : Component
{
    [Authored] private EntityId? _enityId;                  // if null, found on this object
    [Authored] private string _placementId = "";            // tells the statistics where goods come from or go to
    [Authored] private bool _recalculateOnEnable;

    /// <summary>Raised by <see cref="RemoveResource"/> with the amount that was asked for, even if the storage held less.</summary>
    public event Action<ResourceType, int>? OnResourcesRemoved;

    public EntityId EntityId => _enityId ??= GetComponent<EntityId>() ?? throw new InvalidOperationException($"The storage '{SceneObject.Path}' has no EntityId.");
    public string Id => EntityId.Id;
    public string PlacementId => _placementId;

    /// <summary>What the save keeps for this storage.</summary>
    public ResourceStorageContainer Content => GameSaveData.Current.GetStorage(Id);

    public int GetResourceLimit() => Content.ResourcesLimit;
    public void SetResourceLimit(int limit) => Content.ResourcesLimit = limit;
    public int GetAvailablePlace(ResourceType type) => Content.GetAvailablePlace(type);
    public int GetResource(ResourceType type) => Content.GetResource(type);
    public List<ResourceType> GetResourceTypes() => Content.GetResourceTypes();
    public int GetResourcesTotal() => Content.ResourcesTotal;
    public void ClearStorage() => Content.Clear();

    /// <inheritdoc cref="ResourceStorageContainer.AddResource"/>
    public int AddResource(ResourceType type, int count, string? forcePlacement = null, bool force = false) =>
        GameSaveData.Current.AddResource(Id, type, count, forcePlacement ?? _placementId, force);

    public void RemoveResource(ResourceType type, int count, string? forcePlacement = null)
    {
        GameSaveData.Current.RemoveResource(Id, type, count, forcePlacement ?? _placementId);
        OnResourcesRemoved?.Invoke(type, count);
    }

    protected override void OnEnabled()
    {
        if (_recalculateOnEnable)
            Content.RecalculateResources();
    }
}
