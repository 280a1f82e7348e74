namespace Tidemark.Game;

/// <summary>Watches the player's subscription, and tells its listeners when it begins and ends.</summary>
public sealed class SubscriptionHandler : Singleton<SubscriptionHandler>
{
    public const string RewardPlacement = "VipDailyReward";
    private const float Period = 1;                     // seconds between two checks of the subscription

    private Routine? _watch;

    /// <summary>Raised when a subscription has begun (true) or ended (false).</summary>
    public event Action<SubscriptionHandler, bool>? SubscriptionStateChanged;

    public event Action? SubscriptionHandlerInitialized;

    public bool IsInitialized { get; private set; }
    public bool HasAnySubscription { get; private set; }

    /// <summary>When the subscription ends. If the player has prolonged it, only <see cref="IapServiceHelper.SubscriptionExpirationTime"/> knows the new date.</summary>
    public DateTime ExpirationDate { get; private set; }

    /// <summary>Called once the save is loaded.</summary>
    public void Init()
    {
        IapServiceHelper.FetchSubscriptions();
        ExpirationDate = IapServiceHelper.SubscriptionExpirationTime;
        HasAnySubscription = IapServiceHelper.HasAnySubscription();
        _watch ??= StartRoutine(Watch());
        IsInitialized = true;
        SubscriptionHandlerInitialized?.Invoke();
    }

    /// <summary>Gives the player tickets once, when he has bought a subscription for real money. A subscription earned with videos brings none.</summary>
    public void GetDailyVipRewards()
    {
        if (Location.Instance?.PlayerCharacter is not { } hero)
            return;
        new TicketsReward(null, GameSettings.Instance.VipDailyTickets).Give(hero.Transform, RewardPlacement);
        GameSaveData.Current.LastDailyTicketsGiftTime = World.Clock.UtcNow.Ticks;
    }

    /// <summary>Only logs when the player last got tickets, as subscribers get none from day to day.</summary>
    public void CheckDailyReward()
    {
        if (HasAnySubscription && GameSaveData.Instance is { LastDailyTicketsGiftTime: > 0 and var given })
            Log.Info($"The last tickets for members were given on {new DateTime(given, DateTimeKind.Utc):yyyy-MM-dd}.");
    }

    private IEnumerator<Wait> Watch()
    {
        while (true)
        {
            Look();
            yield return Wait.Seconds(Period);
        }
    }

    private void Look()
    {
        var isRunning = IapServiceHelper.HasAnySubscription();
        if (isRunning == HasAnySubscription)
            return;
        HasAnySubscription = isRunning;
        if (isRunning)
            ExpirationDate = IapServiceHelper.SubscriptionExpirationTime;
        SubscriptionStateChanged?.Invoke(this, isRunning);
    }
}
