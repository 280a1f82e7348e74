using Newtonsoft.Json;

namespace Tidemark.Game;

// When the player last used each offer, and which offers he knows.
public sealed partial class GameSaveData
{
    private const int EnoughForOffers = 100;

    [JsonProperty] private Dictionary<string, DateTime> _lastResourcePackOfferTimes = [];
    [JsonProperty] private Dictionary<ResourceType, DateTime> _lastResourceOfferTimes = [];
    [JsonProperty] private Dictionary<ResourceType, int> _resourceOfferBlockers = [];
    [JsonProperty] private Dictionary<string, DateTime> _lastFountainResourceOfferTimes = [];
    [JsonProperty] private List<string> _specialOffersWereShown = [];
    [JsonProperty] private List<string> _timeOffersWereShown = [];
    [JsonProperty] private Dictionary<IAPStoreBundleType, DateTime> _lastIAPResourceOfferTimes = [];
    [JsonProperty] private HashSet<IAPStoreBundleType> _iapResourceOfferShown = [];
    [JsonProperty] private HashSet<string> _iapResourceOfferProductShown = [];
    [JsonProperty] private HashSet<string> _knownOffers = [];

    public event Action<string>? LastResourcePackOfferTimeWasChanged;
    public event Action<ResourceType>? LastResourceOfferTimeWasChanged;

    /// <summary>How often the player has taken the offer of each resource.</summary>
    [JsonProperty("_resourceOffer")] public ResourceLevelContainer ResourceOffer { get; private set; } = new();

    /// <summary>How often the player has taken a pack of each resource from a cart.</summary>
    [JsonProperty("_resourcePackOffer")] public ResourceLevelContainer ResourcePackOffer { get; private set; } = new();

    public IReadOnlyList<string> SpecialOffersWereShown => _specialOffersWereShown;
    public IReadOnlyList<string> TimeOffersWereShown => _timeOffersWereShown;

    /// <summary>Whether the player has met an offer of that kind.</summary>
    public bool KnowsOffer(string kind) => _knownOffers.Contains(kind);

    /// <returns>Whether the offer is the first of its kind.</returns>
    public bool LearnOffer(string kind) => _knownOffers.Add(kind);

    public DateTime GetLastResourcePackOfferTime(string packId) => string.IsNullOrWhiteSpace(packId) ? default : _lastResourcePackOfferTimes.GetValueOrDefault(packId);

    public void SetLastResourcePackOfferTime(string packId, DateTime time)
    {
        if (string.IsNullOrWhiteSpace(packId))
            return;
        _lastResourcePackOfferTimes[packId] = time.ToUniversalTime();
        LastResourcePackOfferTimeWasChanged?.Invoke(packId);
    }

    public DateTime GetLastResourceOfferTime(ResourceType type) => _lastResourceOfferTimes.GetValueOrDefault(type);

    public void SetLastResourceOfferTime(ResourceType type, DateTime time)
    {
        _lastResourceOfferTimes[type] = time.ToUniversalTime();
        LastResourceOfferTimeWasChanged?.Invoke(type);
    }

    /// <summary>How much of the resource the player has gathered, counted up to about 100. Once it is enough, he gets offers of the resource.</summary>
    public int GetResourceOfferBlocker(ResourceType type) => _resourceOfferBlockers.GetValueOrDefault(type);

    /// <summary>A count above 100 no longer changes: by then, the offers of the resource have begun.</summary>
    public void SetResourceOfferBlocker(ResourceType type, int count)
    {
        if (GetResourceOfferBlocker(type) <= EnoughForOffers)
            _resourceOfferBlockers[type] = count;
    }

    public bool IsFountainResourceOfferAvailable(string? traderId) => string.IsNullOrEmpty(traderId)
        || Cooldown.IsOver(_lastFountainResourceOfferTimes.GetValueOrDefault(traderId), Settings.IapSettings.FountainOfferCooldown);

    public void UpdateLastFountainResourceOfferTime(string? traderId)
    {
        if (!string.IsNullOrEmpty(traderId))
            _lastFountainResourceOfferTimes[traderId] = Now;
    }

    public void SpecialOfferWasShown(string offerId) => AddOnce(_specialOffersWereShown, offerId);
    public void TimeOfferWasShown(string offerId) => AddOnce(_timeOffersWereShown, offerId);

    public bool IsIAPResourceOfferAvailable(IAPStoreBundleType type) =>
        Cooldown.IsOver(_lastIAPResourceOfferTimes.GetValueOrDefault(type), Settings.IapSettings.IAPResourceOfferCooldown);

    public void UpdateIAPResourceOfferTime(IAPStoreBundleType type) => _lastIAPResourceOfferTimes[type] = Now;

    // Some offers open by themselves when their trader appears, but only once.
    public void WasShownOnEnable(IAPStoreBundleType type) => _iapResourceOfferShown.Add(type);
    public void WasShownOnEnable(string productId) => _iapResourceOfferProductShown.Add(productId);
    public bool CanShowOnEnable(IAPStoreBundleType type) => !_iapResourceOfferShown.Contains(type);
    public bool CanShowOnEnable(string productId) => !_iapResourceOfferProductShown.Contains(productId);

    private static void AddOnce(List<string> ids, string id)
    {
        if (!string.IsNullOrWhiteSpace(id) && !ids.Contains(id))
            ids.Add(id);
    }
}
