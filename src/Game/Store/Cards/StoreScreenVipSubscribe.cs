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

    // Only greets the subscriber: the subscription itself begins when the base class hands the product over.
    protected override void Give() => AlertsService.Instance.ShowMessage("", "vip_welcome_key", WelcomeTime);
}
