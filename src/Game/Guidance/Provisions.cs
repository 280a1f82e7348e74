namespace Tidemark.Game;

/// <summary>Knows what stays in the backpack when the player sells or throws away all that he does not need.</summary>
public static class Provisions
{
    private const int Foresight = 4;                        // missions after the present one for which the player keeps goods

    /// <summary>How many pieces the player keeps for his mission, for the next ones, and for buildings whose plans he has.</summary>
    public static int Count(ResourceType type)
    {
        var kept = Math.Max(CountForSites(type), Needs.Of(type).ForMaking);
        var wanted = Needs.Of(type).ToSell;
        return wanted > 0 ? Math.Clamp(GameSaveData.Current.Backpack.GetResource(type) - wanted, 0, kept) : kept;
    }

    /// <summary>How many goods the player can spare for the market now, as his mission does not need them, and the coins that they bring.</summary>
    public static (int Amount, int Coins) CountSpare()
    {
        var save = GameSaveData.Current;
        var (amount, coins) = (0, 0);
        foreach (var (type, held) in save.Backpack.GetResources())
        {
            if (GameSettings.Instance.GetResourceExchangeRate(type) is not { } rate || !save.IsMultiConverterEnabled && type != ResourceType.Wood)
                continue;
            var spare = Math.Max(held - Needs.Of(type).Kept, 0);
            amount += spare;
            coins += spare / rate.Count * rate.Price;
        }
        return (amount, coins);
    }

    private static int CountForSites(ResourceType type)
    {
        if (MissionsManager.Instance?.IncompleteMissions is not [{ Condition: { } task }, ..] road)
            return Needs.Of(type).Kept;
        var bag = GameSaveData.Current.Backpack;
        var spare = CountSpare();
        var room = bag.ResourcesLimit * 3 / 5 - bag.ResourcesTotal + spare.Amount;
        var coins = (long)spare.Coins + GameSaveData.Current.GetMoney() - CountCoins(task);
        var (wanted, kept) = (new Dictionary<ResourceType, int>(), new Dictionary<ResourceType, int>());
        for (var i = 1; i <= Foresight && i < road.Count; i++)
        {
            // Valuable goods come first, as room in the backpack is short.
            foreach (var (part, price) in road[i].GetPrice().OrderByDescending(static part => GetWorth(part.Type)))
            {
                wanted[part] = CountWanted(part) + price;
                Keep(part, wanted[part]);
                KeepSources(part, wanted[part] - bag.GetResource(part));
            }
            // A mission that only counts gathered goods does not take them. They can pay for a later mission as well, so they are not added to `wanted`.
            if (road[i].Gathering is var (goods, count))
            {
                Keep(goods, CountWanted(goods) + count);
                KeepSources(goods, count - bag.GetResource(goods));
            }
            coins -= CountCoins(road[i].Condition);
        }
        // Keeps goods for a building even if no mission asks for it: the player has not bought its plan for nothing.
        foreach (var site in IslandMissionsSet.Instance?.Receivers ?? [])
        {
            foreach (var part in site is { BlueprintRequired: true, IsLocked: false, IsFull: false } ? site.ResourceSets : [])
                Keep(part.Type, site.GetLeftAmount(part.Type));
        }
        return kept.GetValueOrDefault(type, Needs.Of(type).Kept);

        int CountWanted(ResourceType part) => wanted.GetValueOrDefault(part, task.GetPrice(part));

        // Keeps raw goods even for a mill that is not built yet.
        void KeepSources(ResourceType product, int count)
        {
            foreach (var mill in IslandMissionsSet.Instance?.Factories.OfType<BaseResourceProcessingFactory>() ?? [])
            {
                for (var i = 0; count > 0 && mill.TargetResourceType == product && i < mill.SourceResourceTypes.Count; i++)
                    Keep(mill.SourceResourceTypes[i], CountWanted(mill.SourceResourceTypes[i]) + MillWork.CountWanted(mill, mill.SourceResourceTypes[i], count));
            }
        }

        void Keep(ResourceType part, int count)
        {
            if (GameSettings.Instance.GetResourceExchangeRate(part) is not { } rate)
                return;
            var held = kept.GetValueOrDefault(part, Needs.Of(part).Kept);
            var more = (int)Math.Clamp(Math.Min(Math.Min(count, bag.GetResource(part)) - held, coins / rate.Price * rate.Count), 0, Math.Max(room, 0));
            kept[part] = held + more;
            room -= more;
            coins -= (more + rate.Count - 1) / rate.Count * rate.Price;
        }
    }

    private static int CountCoins(MissionCondition? task) => task is null or { WasPerformed: true } ? 0 : task.WantedCoins ?? task.MissingCoins;

    private static float GetWorth(ResourceType type) => GameSettings.Instance.GetResourceExchangeRate(type) is { } rate ? (float)rate.Price / rate.Count : 0;
}
