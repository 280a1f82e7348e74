namespace Tidemark.Game;

// What the player gets and spends. Changes of a kind are gathered for a while, so that the statistics get one line for each.
public sealed partial class GameSession
{
    private const float ReportPeriod = 20;                  // seconds of real time

    /// <summary>Money has reports of its own, and some goods are only there for the look.</summary>
    private static readonly ResourceType[] ExcludedTypes =
    [
        ResourceType.None, ResourceType.Gold, ResourceType.Money, ResourceType.Ticket, ResourceType.Scroll, ResourceType.FossilCommon, ResourceType.Water, ResourceType.Count,
    ];

    private readonly SortedDictionary<Currency, ResourceChangeCache> _currencies = [];
    private readonly SortedDictionary<ResourceType, ResourceChangeCache> _resources = [];

    private static bool IsReported(ResourceType type) => !ResourceHelper.IsFossil(type) && !ExcludedTypes.Contains(type);

    private static void Note<T>(SortedDictionary<T, ResourceChangeCache> caches, T kind, int total, int difference, string placement) where T : notnull
    {
        if (!caches.TryGetValue(kind, out var cache))
            caches.Add(kind, cache = new ResourceChangeCache());
        cache.Add(total, difference, placement);
    }

    private void OnResourceUpdated(ResourceType type, int amount, int previousAmount, string placement)
    {
        var save = GameSaveData.Current;
        var difference = amount - previousAmount;
        if (difference > 0)
            FeedbacksLibrary.Instance?.PlayCollectResource(type);
        if (type == ResourceType.Diamond && !string.IsNullOrWhiteSpace(save.CollectDiamondTutorial))
            save.TutorialCollectDiamondCounter++;
        if (difference > 0 && !AnalyticsHelper.IgnorePlacements.Contains(placement) && GameSettings.Instance.ResourceOfferWithSpecialUnlock.Contains(type))
            save.SetResourceOfferBlocker(type, save.GetResourceOfferBlocker(type) + difference);
        if (IsReported(type))
            Note(_resources, type, amount, difference, placement);
    }

    private void OnCurrencyChanged(int currency, int total, int difference, string placement) => Note(_currencies, (Currency)currency, total, difference, placement);

    private IEnumerator<Wait> ReportChanges()
    {
        while (true)
        {
            yield return Wait.UnscaledSeconds(ReportPeriod);
            SendChanges();
        }
    }

    private void SendChanges()
    {
        foreach (var (currency, cache) in _currencies)
            cache.Send(change => AnalyticsHelper.OnCurrencyChanged(currency, change.Total, change.Diff, change.Source));
        foreach (var (type, cache) in _resources)
            cache.Send(change => AnalyticsHelper.TrackResource(type, change.Total, change.Diff, change.Source));
    }
}
