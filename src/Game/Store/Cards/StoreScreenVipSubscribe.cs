namespace Tidemark.Game;

/// <summary>The card of a subscription.</summary>
public sealed class StoreScreenVipSubscribe : StoreCard
{
    private const float WelcomeTime = 2;                // seconds

    [Authored] private LocalizedTextModule _periodLabel = null!;

    public void Initialize(string subscriptionId, string timeKey, float flareDelay, string eventSource, string pressedEventType, string takenEventType)
    {
        (Source, PressedEvent, TakenEvent, RewardPlacement) = (eventSource, pressedEventType, takenEventType, "IAPStoreVip");
        if (!string.IsNullOrWhiteSpace(subscriptionId))
            ProductId = subscriptionId;
        _periodLabel.Key = timeKey;
        PlayFlare(flareDelay);
    }

    // The subscription itself begins when the product's content is opened.
    protected override void Give() => AlertsService.Instance.ShowMessage("", "vip_welcome_key", WelcomeTime);
}
