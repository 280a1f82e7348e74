namespace Tidemark.Game;

/// <summary>Hands its goods to whoever stands in its area.</summary>
public class ResourceSender : ResourceExchangeTrigger
{
    private int _sent;                      // units that the present visitor has got so far
    private bool _hasComplained;            // whether the present visitor was told that he has no room for the goods
    private double _helpedAt = double.NegativeInfinity;

    public event Action? OnSendingStarted;

    /// <summary>Raised when a visitor who has got goods here leaves.</summary>
    public event Action? EndSendInteraction;

    public bool TrySend(ResourceCollector collector, List<ResourceType> types, int count)
    {
        // Goods that the mission lacks come first, so that the hero can go before his backpack is full of others.
        var moved = Send(collector, types, count, areLacking: true);
        if (moved > 0)
            _helpedAt = World.Clock.Time;
        else if (World.Clock.Time > _helpedAt + Intent.Waiting)
            moved = Send(collector, types, count, areLacking: false);
        _sent += moved;
        if (_sent == 0 && !_hasComplained && collector.IsPlayer && FindRefused(collector, types) is { } refused)
        {
            _hasComplained = true;
            UIInventoryButton.Instance?.HaveNoPlace(refused, hasComeForIt: true);
        }
        return moved > 0;
    }

    /// <summary>Whether the store has anything that the hero's mission lacks.</summary>
    public bool Helps(ResourceCollector collector) => ResourceStorage.GetResourceTypes().Exists(type => ResourceStorage.GetResource(type) > 0 && CountLacking(collector, type) > 0);

    protected override ResourceStorage GetSource(ResourceCollector collector) => ResourceStorage;

    protected override int CountMovable(ResourceCollector collector, ResourceType type) => Math.Min(
        Math.Min(ResourceStorage.GetResource(type), collector.CountPlace(type)),
        CountLacking(collector, type) is > 0 and var missing ? missing : collector.CountRoomForStock(type, leavesAll: false));

    protected override bool TryMove(ResourceCollector collector, List<ResourceType> types, int count) => TrySend(collector, types, count);

    protected override void OnStayBegun()
    {
        (_sent, _hasComplained) = (0, false);
        OnSendingStarted?.Invoke();
    }

    protected override void OnStayEnded()
    {
        if (_sent < 1)
            return;
        _sent = 0;
        EndSendInteraction?.Invoke();
        AdsService.Instance?.ShowInterstitial("ad_interstitial_get_resources", null);
    }

    private static int CountLacking(ResourceCollector collector, ResourceType type) => collector.IsPlayer ? Needs.Of(type).ToFetch : 0;

    /// <summary>Goods for which the hero has no room; null if he can still get anything here.</summary>
    private ResourceType? FindRefused(ResourceCollector collector, List<ResourceType> types)
    {
        var refused = default(ResourceType?);
        foreach (var type in types)
        {
            if (CountMovable(collector, type) > 0)
                return null;
            if (ResourceStorage.GetResource(type) > 0 && (refused is null || Needs.Of(type).IsUseful))
                refused = type;
        }
        return refused;
    }

    private int Send(ResourceCollector collector, List<ResourceType> types, int count, bool areLacking)
    {
        var moved = 0;
        // A store that has just helped the mission leaves room in the backpack for what the hero needs from elsewhere.
        var hasHelped = World.Clock.Time < _helpedAt + Intent.Insisting;
        foreach (var type in types)
        {
            var missing = CountLacking(collector, type);
            if (areLacking == missing > 0)
                moved += Move(type, Math.Min(count, areLacking ? missing : collector.CountRoomForStock(type, leavesAll: hasHelped)), ResourceStorage, collector.ResourceStorage, this, collector);
        }
        return moved;
    }
}
