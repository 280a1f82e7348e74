using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>What one storage holds. Money for the player's own storage goes into his <see cref="Wallet"/> instead.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class ResourceStorageContainer
{
    public const string Placement = "PlayerStorage";

    [JsonProperty("r"), SavedAlsoAs("_resources")] private Dictionary<ResourceType, int> _resources = [];
    [JsonProperty("ur"), SavedAlsoAs("_uniqueCollectedResources")] private HashSet<ResourceType> _uniqueCollectedResources = [];
    [JsonProperty("rt"), SavedAlsoAs("_resourcesTotal")] private int _resourcesTotal;
    [JsonProperty("rl"), SavedAlsoAs("_resourcesLimit")] private int _resourcesLimit = int.MaxValue;
    [JsonProperty("ps"), SavedAlsoAs("_isPlayerStorage")] private bool _isPlayerStorage;

    public ResourceStorageContainer() { }

    public ResourceStorageContainer(string id) => _isPlayerStorage = id == Placement;

    public delegate void ResourceUpdatedAction(ResourceType type, int amount, int previousAmount, string placement);

    public event ResourceUpdatedAction? ResourceUpdated;

    /// <summary>Raised when a type has come into this storage for the first time.</summary>
    public event Action<ResourceType>? UniqueResourceCollected;

    public event Action<int>? StorageLimitUpdated;

    /// <summary>Where the player's money is kept.</summary>
    public IWallet? Wallet { get; set; }

    public int ResourcesLimit
    {
        get => _resourcesLimit;
        set
        {
            _resourcesLimit = value;
            StorageLimitUpdated?.Invoke(value);
        }
    }

    /// <summary>The room that is taken.</summary>
    public int ResourcesTotal => _resourcesTotal;

    /// <summary>Every type that was ever in this storage.</summary>
    public HashSet<ResourceType> UniqueCollectedResources => _uniqueCollectedResources;

    public static bool IsCurrency(ResourceType type) => ResourceHelper.ToCurrency(type) is not null;

    public static bool IsZeroPlaceResource(ResourceType type) =>
        ResourceHelper.IsFossil(type) || type is ResourceType.Map or ResourceType.PortalStoneRed or ResourceType.PortalStoneGreen or ResourceType.PortalStoneBlue;

    public List<ResourceType> GetResourceTypes() => [.. _resources.Keys];

    public IReadOnlyDictionary<ResourceType, int> GetResources() => _resources;

    public int GetResource(ResourceType type) =>
        UsesWallet(type, out var wallet, out var currency) ? wallet.GetCurrency(currency) : _resources.GetValueOrDefault(type);

    public bool TakesPlace(ResourceType type) => !_isPlayerStorage || !(IsCurrency(type) || IsZeroPlaceResource(type));

    public int GetAvailablePlace(ResourceType type) =>
        TakesPlace(type) ? (int)Math.Clamp((long)_resourcesLimit - _resourcesTotal, 0, int.MaxValue) : int.MaxValue;

    /// <summary>Whether a hero with a full backpack should bring goods to where they are wanted, instead of throwing some away.</summary>
    /// <param name="wanted">How many of his pieces are wanted there.</param>
    /// <param name="lacking">How much room he needs for what he lacks.</param>
    public bool IsWorthTheWay(int wanted, int lacking)
    {
        // A gift may have filled the backpack beyond its limit. That much has to go first.
        var gained = wanted - Math.Max(_resourcesTotal - _resourcesLimit, 0L);
        return gained * 2 >= _resourcesLimit || gained >= lacking;
    }

    /// <param name="force">Adds beyond the limit of the storage.</param>
    /// <returns>The amount that was really added. The giver must lose no more than that.</returns>
    public int AddResource(ResourceType type, int count, string placement, bool force = false)
    {
        var most = int.MaxValue - Math.Max(0L, GetResource(type));
        if (TakesPlace(type))
            most = Math.Min(most, int.MaxValue - Math.Max(0L, _resourcesTotal));
        if (!force)
            most = Math.Min(most, GetAvailablePlace(type));
        var added = (int)Math.Clamp(count, 0, most);
        ChangeResource(type, added, placement);
        return added;
    }

    /// <summary>Takes the amount away, or what there is of it.</summary>
    public void RemoveResource(ResourceType type, int count, string placement) =>
        ChangeResource(type, -Math.Clamp(count, 0, Math.Max(0, GetResource(type))), placement);

    public void Clear()
    {
        _resources.Clear();
        _resourcesTotal = 0;
        Needs.Forget();
    }

    /// <summary>Turns all goods of one type into the same amount of another type, even if there is no room for it.</summary>
    public void ConvertResource(ResourceType from, ResourceType to, string placement)
    {
        var amount = GetResource(from);
        if (amount <= 0)
            return;
        ChangeResource(from, -amount, placement);
        AddResource(to, amount, placement, force: true);
    }

    /// <summary>Moves money that an older version kept in the backpack into the wallet.</summary>
    public void MigrateResourceToCurrency(ResourceType type)
    {
        if (!UsesWallet(type, out var wallet, out var currency) || !_resources.Remove(type, out var amount))
            return;
        wallet.ChangeCurrency(currency, amount, "migration");
        _resourcesTotal -= amount;
    }

    /// <summary>Puts right what older versions miscounted, and raises <see cref="ResourceUpdated"/> for all goods in the storage.</summary>
    public void RecalculateResources()
    {
        var total = 0L;
        foreach (var type in GetResourceTypes())
        {
            _resources[type] = Math.Max(0, _resources[type]);
            if (TakesPlace(type))
                total += _resources[type];
        }
        _resourcesTotal = (int)Math.Min(total, int.MaxValue);

        foreach (var type in GetResourceTypes())
        {
            var amount = _resources.GetValueOrDefault(type);
            ResourceUpdated?.Invoke(type, amount, amount, "recalculate_resources");
        }
    }

    private void ChangeResource(ResourceType type, int difference, string placement)
    {
        if (difference == 0)
            return;

        var previous = GetResource(type);
        int amount;
        if (UsesWallet(type, out var wallet, out var currency))
        {
            amount = wallet.ChangeCurrency(currency, difference, placement);
        }
        else
        {
            _resources[type] = amount = previous + difference;
            if (TakesPlace(type))
                _resourcesTotal += difference;
        }

        Needs.Forget();
        if (_uniqueCollectedResources.Add(type))
            UniqueResourceCollected?.Invoke(type);
        ResourceUpdated?.Invoke(type, amount, previous, placement);
    }

    private bool UsesWallet(ResourceType type, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out IWallet? wallet, out int currency)
    {
        wallet = null;
        currency = -1;
        if (!_isPlayerStorage || ResourceHelper.ToCurrency(type) is not { } money)
            return false;
        wallet = Wallet ?? throw new InvalidOperationException("The player's storage was used before its save record gave it a wallet.");
        currency = (int)money;
        return true;
    }
}
