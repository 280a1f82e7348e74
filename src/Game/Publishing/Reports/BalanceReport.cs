namespace Tidemark.Game;

/// <summary>Gathers what the player gets and spends, and reports it from time to time.</summary>
internal sealed class BalanceReport
{
    private const float Period = 20;                        // seconds of real time

    /// <summary>What is not reported as goods. Money has reports of its own.</summary>
    private static readonly ResourceType[] Excluded =
    [
        ResourceType.None, ResourceType.Gold, ResourceType.Money, ResourceType.Ticket, ResourceType.Scroll, ResourceType.FossilCommon, ResourceType.Water, ResourceType.Count,
    ];

    private readonly SortedDictionary<Currency, ResourceChangeCache> _money = [];
    private readonly SortedDictionary<ResourceType, ResourceChangeCache> _goods = [];

    /// <param name="total">How much the player has now.</param>
    /// <param name="difference">How much he got; below 0 if he spent it.</param>
    public void Note(Currency currency, int total, int difference, string placement) => Note(_money, currency, total, difference, placement);

    public void Note(ResourceType type, int total, int difference, string placement)
    {
        if (!ResourceHelper.IsFossil(type) && !Excluded.Contains(type))
            Note(_goods, type, total, difference, placement);
    }

    public IEnumerator<Wait> SendRegularly()
    {
        while (true)
        {
            yield return Wait.UnscaledSeconds(Period);
            Send();
        }
    }

    public void Send()
    {
        foreach (var (currency, cache) in _money)
            cache.Send(change => AnalyticsHelper.OnCurrencyChanged(currency, change.Total, change.Diff, change.Source));
        foreach (var (type, cache) in _goods)
            cache.Send(change => AnalyticsHelper.TrackResource(type, change.Total, change.Diff, change.Source));
    }

    private static void Note<T>(SortedDictionary<T, ResourceChangeCache> caches, T kind, int total, int difference, string placement) where T : notnull
    {
        if (!caches.TryGetValue(kind, out var cache))
            caches.Add(kind, cache = new ResourceChangeCache());
        cache.Add(total, difference, placement);
    }
}
