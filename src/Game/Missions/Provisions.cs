namespace Tidemark.Game;

/// <summary>What stays in the backpack of who sells all that he does not need.</summary>
public static class Provisions
{
    /// <summary>
    /// How much of the goods he keeps: what his mission costs or is made of, and also what the next one will, as far as the rest brings the coins that
    /// he lacks now and leaves half of the backpack free. What is dear comes first: it takes the least room for the work that is in it.
    /// </summary>
    public static int Count(ResourceType type) => Math.Max(CountForSites(type), MissionsManager.CountSources(type));

    private static int CountForSites(ResourceType type)
    {
        if (MissionsManager.Instance?.IncompleteMissions is not [{ Condition: { } task }, var next, ..])
            return MissionsManager.GetReserve(type);
        var (bag, site) = (GameSaveData.Current.Backpack, next.Condition?.WantedSite);
        var (room, coins) = CountSpare();
        room += bag.ResourcesLimit / 2 - bag.ResourcesTotal;
        coins -= task.MissingCoins;
        foreach (var rate in GameSettings.Instance.GetResourceExchangeRates().OrderByDescending(static rate => (float)rate.Price / rate.Count))
        {
            var reserve = MissionsManager.GetReserve(rate.Type);
            var spare = bag.GetResource(rate.Type) - reserve;
            if (spare <= 0)
                continue;
            var wanted = task.GetPrice(rate.Type) + Math.Max(next.GetReserve(rate.Type), site?.GetLeftAmount(rate.Type) ?? 0) - reserve;
            var more = Math.Max(Math.Min(Math.Min(wanted, spare), Math.Min(room, coins / rate.Price * rate.Count)), 0);
            if (rate.Type == type)
                return reserve + more;
            room -= more;
            coins -= (more + rate.Count - 1) / rate.Count * rate.Price;
        }
        return MissionsManager.GetReserve(type);
    }

    /// <summary>What the market takes of his goods without touching those of his mission, and what it pays.</summary>
    public static (int Amount, int Coins) CountSpare()
    {
        var save = GameSaveData.Current;
        var (amount, coins) = (0, 0);
        foreach (var (type, held) in save.Backpack.GetResources())
        {
            if (GameSettings.Instance.GetResourceExchangeRate(type) is not { } rate || !save.IsMultiConverterEnabled && type != ResourceType.Wood)
                continue;
            var spare = Math.Max(held - MissionsManager.GetReserve(type), 0);
            amount += spare;
            coins += spare / rate.Count * rate.Price;
        }
        return (amount, coins);
    }
}
