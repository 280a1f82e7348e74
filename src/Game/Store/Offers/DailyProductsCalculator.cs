namespace Tidemark.Game;

/// <summary>Chooses the daily products of the store, out of what the player still needs on the island.</summary>
internal sealed class DailyProductsCalculator(GameSettings.MissionDailyDataSet set)
{
    /// <summary>If more kinds of gems are for sale, <see cref="AddByAmount"/> chooses the other goods.</summary>
    private const int MostGems = 4;

    private static GameSettings Settings => GameSettings.Instance;

    private readonly ResourceType _money = GameSaveData.Current.IsDungeonStoreResourceAvailable ? ResourceType.Gold : ResourceType.Money;

    private readonly List<ResourceType> _priority = GetPriority(set);

    public List<StoreScreenDailyProductDescriptor> Calculate(IslandMissionsSet island)
    {
        var products = new List<StoreScreenDailyProductDescriptor>();
        foreach (var gem in Sort(island.CalculateGemRequirements()))
        {
            var amount = Multiply(gem.Count);
            products.Add(Make(gem.Type, amount, Settings.GemShopPriceResource, Settings.GetGemShopPrice(gem.Type) * amount));
        }
        var missing = Sort(FindNeeds(island));
        if (Settings.DailyOfferPriceOrder.Count == 0 || products.Count > MostGems)
            AddByAmount(products, missing);
        else
            AddByPrice(products, missing);
        return products;
    }

    /// <summary>Rounds up to a number with zeros after its first digit, such as 200 for 123.</summary>
    internal static int RoundUp(int amount)
    {
        var unit = (int)Math.Pow(10, Math.Floor(Math.Log10(amount)));
        return (int)Math.Min(int.MaxValue, (long)(amount + (unit - 1L)) / unit * unit);
    }

    /// <summary>What is still missing of the goods, in the order of their priority. Goods without a priority are left out.</summary>
    /// <param name="removePlayerAmounts">Whether what the player carries is subtracted.</param>
    internal static List<GameSettings.ResourceSet> FindMissing(IReadOnlyDictionary<ResourceType, int> needs, IEnumerable<ResourceType> priority, bool removePlayerAmounts)
    {
        var missing = new List<GameSettings.ResourceSet>();
        foreach (var type in priority)
        {
            var held = removePlayerAmounts ? GameSaveData.Current.GetResource(ResourceStorage.PlayerStorageName, type) : 0;
            if (needs.GetValueOrDefault(type) - held is var amount and > 0)
                missing.Add(GameSettings.ResourceSet.Create(type, amount));
        }
        return missing;
    }

    private static List<ResourceType> GetPriority(GameSettings.MissionDailyDataSet set)
    {
        var order = Settings.IapSettings.ShopResourceOrder;
        return [.. set.ResourcePriority.Where(order.Contains).Concat(order).Distinct()];
    }

    private static int Multiply(int missing) => Math.Max(1, (int)(Settings.MissionDailyResourceCountMultiplier * missing));

    // At least one piece for a price of at least 1, as the store gives nothing away.
    private static StoreScreenDailyProductDescriptor Make(ResourceType type, int amount, ResourceType money, int price) =>
        StoreScreenDailyProductDescriptor.Create(type, Math.Max(1, amount), money, Math.Max(1, price), 0);

    private List<GameSettings.ResourceSet> Sort(Dictionary<ResourceType, int> needs) => FindMissing(needs, _priority, removePlayerAmounts: true);

    /// <summary>Collects what the mission needs, then what buildings need, then new land, until there are enough kinds of goods.</summary>
    private Dictionary<ResourceType, int> FindNeeds(IslandMissionsSet island)
    {
        var sold = Settings.GetStoreResourceExchangeRateTypes().Intersect(_priority).ToHashSet();
        var known = GameSaveData.Current.GetUniqueResourceTypes(ResourceStorage.PlayerStorageName);
        var needs = island.CalculateMissionResourceRequirements().Where(need => sold.Contains(need.Key)).ToDictionary();
        var buildings = island.CalculateProductResourceRequirements(static id => !IsLand(id) && !id.Contains("Monument", StringComparison.Ordinal));
        var land = island.CalculateProductResourceRequirements(IsLand);
        Merge(buildings.Where(need => sold.Contains(need.Key)));
        Merge(land.Where(need => sold.Contains(need.Key) && known.Contains(need.Key)));
        return needs;

        void Merge(IEnumerable<KeyValuePair<ResourceType, int>> others)
        {
            foreach (var (type, amount) in others)
            {
                if (needs.Count >= set.OfferCount)
                    return;
                needs[type] = Math.Max(needs.GetValueOrDefault(type), amount);
            }
        }
    }

    private static bool IsLand(string productId) => productId.Contains("Cell", StringComparison.Ordinal);

    /// <summary>Chooses the amounts first. The prices follow from them.</summary>
    private void AddByAmount(List<StoreScreenDailyProductDescriptor> products, List<GameSettings.ResourceSet> missing)
    {
        foreach (var need in missing)
        {
            var rate = Settings.GetStoreResourceExchangeRate(need.Type)!;
            var price = Settings.IapStoreFactor * rate.Price;
            var least = (int)((float)set.MinOfferPrice * Settings.GemPrice * rate.Count / price);
            var amount = RoundUp(Math.Max(Multiply(need.Count), least));
            var cost = (int)(price * amount / rate.Count);
            products.Add(Make(need.Type, amount, _money, _money == ResourceType.Gold ? ToGold(cost) : cost));
            if (products.Count >= set.OfferCount)
                return;
        }
    }

    /// <summary>Chooses the prices first. The amounts follow from them.</summary>
    private void AddByPrice(List<StoreScreenDailyProductDescriptor> products, List<GameSettings.ResourceSet> missing)
    {
        var steps = Settings.DailyOfferPriceOrder;
        var chosen = missing.Take(MostGems + 1 - products.Count).Select(need => (need.Type, Rate: Settings.GetStoreResourceExchangeRate(need.Type)!, need.Count));
        foreach (var (index, (type, rate, _)) in chosen.OrderBy(need => need.Rate.Count == 0 ? 0 : (long)need.Count * need.Rate.Price * 2 / need.Rate.Count).Index())
        {
            var step = steps[Math.Min(index, steps.Count - 1)];
            var cost = Settings.GemPrice * step;
            var amount = (int)((float)rate.Count * cost / (Settings.IapStoreFactor * rate.Price));
            products.Add(Make(type, amount, _money, _money == ResourceType.Gold ? step : cost));
            if (products.Count >= set.OfferCount)
                return;
        }
    }

    private static int ToGold(int coins) => Settings.GemPrice == 0 ? 0 : coins / Settings.GemPrice;
}
