using Newtonsoft.Json;

namespace Tidemark.Game;

// What equipment and monuments add to the hero's values.
public sealed partial class GameSaveData
{
    [JsonProperty] private HashSet<string> _purchasedBoostProducts = [];

    private readonly Dictionary<StatType, GameSettings.Boost> _productBonus = [];
    private readonly Dictionary<StatType, GameSettings.Boost> _inventoryBonus = [];
    private readonly Dictionary<StatType, Action?> _boostRecalculationEvents = [];

    /// <summary>The value with the boosts of all worn items and monuments.</summary>
    public float ApplyBoostStats(StatType stat, float value)
    {
        var multiplier = 1f;
        if (_inventoryBonus.TryGetValue(stat, out var items))
            (value, multiplier) = (value + items.GetBonusValue(), multiplier + items.GetMultiplier());
        if (_productBonus.TryGetValue(stat, out var monuments))
            (value, multiplier) = (value + monuments.GetBonusValue(), multiplier + monuments.GetMultiplier());
        return multiplier * value;
    }

    /// <summary>Adds up the boosts of all monuments.</summary>
    public void RecalculateProductBonus()
    {
        _productBonus.Clear();
        foreach (var id in _purchasedBoostProducts)
        {
            if (Settings.GetProductBoost(id) is { } product)
                AddBoost(product.Boost, ItemRarity.Common, 1, _productBonus);
        }
    }

    /// <summary>Adds the boost of a building that was just paid for, if it is a monument.</summary>
    public void AddProductBoost(string productId)
    {
        if (Settings.GetProductBoost(productId) is not { } product || !_purchasedBoostProducts.Add(productId))
            return;
        RecalculateProductBonus();
        InvokeBonusRecalculationEvent(product.Boost.Stat);
    }

    /// <summary>Adds a handler that is called when a boosted value must be worked out again.</summary>
    public void SubscribeBoostRecalculationEvent(StatType stat, Action handler)
    {
        if (stat != StatType.None)
            _boostRecalculationEvents[stat] = _boostRecalculationEvents.GetValueOrDefault(stat) + handler;
    }

    public void UnsubscribeBoostRecalculationEvent(StatType stat, Action handler)
    {
        if (stat != StatType.None)
            _boostRecalculationEvents[stat] = _boostRecalculationEvents.GetValueOrDefault(stat) - handler;
    }

    public void InvokeBonusRecalculationEvent(StatType stat) => _boostRecalculationEvents.GetValueOrDefault(stat)?.Invoke();

    public void InvokeBonusRecalculatedEvents(IEnumerable<StatType> stats)
    {
        foreach (var stat in stats.Distinct().ToArray())
            InvokeBonusRecalculationEvent(stat);
    }

    private static void AddBoost(GameSettings.Boost boost, ItemRarity rarity, int level, Dictionary<StatType, GameSettings.Boost> sums)
    {
        if (!sums.TryGetValue(boost.Stat, out var sum))
            sums.Add(boost.Stat, sum = new GameSettings.Boost(boost.Stat));
        sum.AddBonusValue(boost.GetBonusValue(rarity, level));
        sum.AddMultiplier(boost.GetMultiplier(rarity, level));
    }
}
