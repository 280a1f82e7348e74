namespace Tidemark.Game;

/// <summary>What stays in the backpack of who sells all that he does not need.</summary>
public static class Provisions
{
    private const int Ahead = 2;                            // sites that he has yet to pay, after the present mission

    /// <summary>
    /// How much of the goods he keeps: what his mission costs or is made of, and also what the next ones will, as far as the rest brings the coins that
    /// he lacks now and leaves half of the backpack free. What is dear comes first: it takes the least room for the work that is in it.
    /// </summary>
    public static int Count(ResourceType type) => Math.Max(CountForSites(type), MissionsManager.CountSources(type));

    private static int CountForSites(ResourceType type)
    {
        var kept = MissionsManager.GetReserve(type);
        if (MissionsManager.Instance?.IncompleteMissions is not [{ Condition: { } task }, ..] missions)
            return kept;
        var bag = GameSaveData.Current.Backpack;
        var (room, coins) = CountSpare();
        room += bag.ResourcesLimit / 2 - bag.ResourcesTotal;
        coins -= task.MissingCoins;
        var goods = GameSettings.Instance.GetResourceExchangeRates().Where(rate => bag.GetResource(rate.Type) > MissionsManager.GetReserve(rate.Type))
            .OrderByDescending(static rate => (float)rate.Price / rate.Count).ToList();
        var spare = goods.ConvertAll(rate => bag.GetResource(rate.Type) - MissionsManager.GetReserve(rate.Type));
        var wanted = goods.ConvertAll(rate => task.GetPrice(rate.Type) - MissionsManager.GetReserve(rate.Type));
        for (var (next, costly) = (1, 0); next < missions.Count && costly < Ahead; next++)
        {
            var site = missions[next].Site;
            costly += site is { IsFull: false } ? 1 : 0;
            for (var i = 0; i < goods.Count; i++)
            {
                var rate = goods[i];
                wanted[i] += Math.Max(missions[next].GetReserve(rate.Type), site?.GetLeftAmount(rate.Type) ?? 0);
                var more = Math.Max(Math.Min(Math.Min(wanted[i], spare[i]), Math.Min(room, coins / rate.Price * rate.Count)), 0);
                kept += rate.Type == type ? more : 0;
                (wanted[i], spare[i], room, coins) = (wanted[i] - more, spare[i] - more, room - more, coins - (more + rate.Count - 1) / rate.Count * rate.Price);
            }
        }
        return kept;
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
