using Newtonsoft.Json;

namespace Tidemark.Game;

// What equipment and monuments add to the hero's values.
public sealed partial class GameSaveData
{
    [JsonProperty] private HashSet<string> _purchasedBoostProducts = [];

    private readonly Dictionary<StatType, GameSettings.Boost> _productBonus = [];
    private readonly Dictionary<StatType, GameSettings.Boost> _inventoryBonus = [];
    private readonly Dictionary<StatType, Action?> _boostRecalculationEvents = [];

    /// <summary>The value with all boosts. The sums count as a common item of level 1, so they are scaled once more.</summary>
    public float ApplyBoostStats(StatType stat, float value)
    {
        var multiplier = 1f;
        if (_inventoryBonus.TryGetValue(stat, out var items))
            (value, multiplier) = (value + items.GetBonusValue(), multiplier + items.GetMultiplier());
        if (_productBonus.TryGetValue(stat, out var monuments))
            (value, multiplier) = (value + monuments.GetBonusValue(), multiplier + monuments.GetMultiplier());
        return multiplier * value;
    }

    /// <summary>The game's values call this when they start.</summary>
    public void RecalculateProductBonus()
    {
        _productBonus.Clear();
        foreach (var id in _purchasedBoostProducts)
        {
            if (Settings.GetProductBoost(id) is { } product)
                AddBoost(product.Boost, ItemRarity.Common, 1, _productBonus);
        }
    }

    /// <summary>A building was paid: if it is a monument, its boost works from now on.</summary>
    public void AddProductBoost(string productId)
    {
        if (Settings.GetProductBoost(productId) is not { } product || !_purchasedBoostProducts.Add(productId))
            return;
        RecalculateProductBonus();
        InvokeBonusRecalculationEvent(product.Boost.Stat);
    }

    /// <summary>Whoever shows or uses a boosted value hears when it must be worked out anew.</summary>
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

    /// <summary>Once for each stat, however often it is named.</summary>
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
