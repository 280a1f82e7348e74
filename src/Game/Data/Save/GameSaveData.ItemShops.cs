using Newtonsoft.Json;

namespace Tidemark.Game;

// What the two shops for equipment offer.
public sealed partial class GameSaveData
{
    [JsonProperty] private Dictionary<EquipmentItemType, string> _lastOfferedShopItems = [];
    [JsonProperty] private Dictionary<EquipmentItemType, bool> _randomOfferedShopItems = [];
    [JsonProperty] private List<DailyShopItem>? _dailyShopItems;

    /// <summary>When the daily shop gets new offers, as <see cref="DateTime.ToBinary"/> writes it.</summary>
    [JsonProperty] private long _nextDailyShopUpdateTime;

    [JsonProperty("_lastShopItemsOfferTime")] public DateTime LastShopItemsOfferTime { get; set; }

    public DateTime NextDailyShopUpdateTime
    {
        get => DateTime.FromBinary(_nextDailyShopUpdateTime);
        private set => _nextDailyShopUpdateTime = value.ToBinary();
    }

    /// <summary>Today's offers of the daily shop.</summary>
    public IReadOnlyList<DailyShopItem> DailyShopItems
    {
        get
        {
            var now = Now;
            if (_dailyShopItems is not { Count: > 0 })
            {
                _dailyShopItems ??= [];
                Around.FillWithNewDailyShopItems(_dailyShopItems, tryPredefined: true);
                NextDailyShopUpdateTime = now.AddDays(1);
            }
            else if (now > NextDailyShopUpdateTime)
            {
                Around.UpdateDailyShopItems(_dailyShopItems);
                NextDailyShopUpdateTime = NextDailyShopUpdateTime.AddDays(Math.Ceiling((now - NextDailyShopUpdateTime).TotalDays));
            }
            else if (NextDailyShopUpdateTime - now > TimeSpan.FromDays(1))
            {
                // The computer's clock was set back. Without this, the player might wait for years for new offers.
                NextDailyShopUpdateTime = NextDailyShopUpdateTime.AddDays(-Math.Floor((NextDailyShopUpdateTime - now).TotalDays));
            }
            return _dailyShopItems;
        }
    }

    /// <summary>Shortens the wait for the next offers.</summary>
    public void SkipDailyShopTime() => NextDailyShopUpdateTime = NextDailyShopUpdateTime.AddSeconds(-Settings.DailyShopSkipTime);

    /// <summary>Whether the item shop has ever offered an item of this kind.</summary>
    public bool ShopItemsWasOffered(EquipmentItemType type) => _lastOfferedShopItems.ContainsKey(type);

    public string? GetLastOfferedShopItem(EquipmentItemType type) => _lastOfferedShopItems.GetValueOrDefault(type);

    public void SetLastOfferedShopItem(EquipmentItemType type, string id)
    {
        if (!string.IsNullOrWhiteSpace(id))
            _lastOfferedShopItems[type] = id;
    }

    /// <summary>Whether the item shop offers items of this kind at random, as it has no better one left for the player.</summary>
    public bool IsRandomOfferedShopItem(EquipmentItemType type) => _randomOfferedShopItems.GetValueOrDefault(type);
    public void SetRandomOfferedShopItem(EquipmentItemType type, bool isRandom) => _randomOfferedShopItems[type] = isRandom;
}
