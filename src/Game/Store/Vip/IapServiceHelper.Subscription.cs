namespace Tidemark.Game;

// Knows when the player's subscription ends.
public static partial class IapServiceHelper
{
    /// <summary>When the subscription ends. Without a subscription this time is past.</summary>
    public static DateTime SubscriptionExpirationTime { get => World.Current.State<Subscription>().End; private set => World.Current.State<Subscription>().End = value; }

    public static bool HasAnySubscription() => SubscriptionExpirationTime >= World.Current.Clock.UtcNow;

    /// <summary>Whether the subscription that is sold under this id would end at least a day later than the present one.</summary>
    public static bool Prolongs(string productId) => FindEnd(productId) - SubscriptionExpirationTime >= TimeSpan.FromDays(1);

    /// <summary>Begins the subscription that is sold under this id. If the present one lasts longer, that one stays.</summary>
    public static void TryRenewSubscription(string? productId)
    {
        if (FindEnd(productId) is not { } end)
            return;
        if (end > SubscriptionExpirationTime)
            SubscriptionExpirationTime = end;
        Save.SubscriptionTimestamp = SubscriptionExpirationTime.ToUnixTimestamp();
        Save.MarkVipAsBought();
        AdsService.Instance?.HideBanner();
    }

    /// <summary>Asks the publisher when the subscription ends, else the save.</summary>
    public static void FetchSubscriptions()
    {
        if (Zephkit.Current.Core.SubscriptionExpiration is var reported and > 0)
            Save.SubscriptionTimestamp = reported;
        SubscriptionExpirationTime = DateTimeUtils.FromUnixTimestamp(Save.SubscriptionTimestamp);
    }

    public static void CancelSubscription()
    {
        SubscriptionExpirationTime = DateTime.MinValue;
        Save.SubscriptionTimestamp = 0;
    }

    /// <summary>When the subscription that is sold under this id would end if it began now; null for any other product.</summary>
    private static DateTime? FindEnd(string? productId)
    {
        var now = World.Current.Clock.UtcNow;
        return productId switch
        {
            IapProductIds.VipWeek => now.AddDays(7),
            IapProductIds.VipMonth => now.AddMonths(1),
            IapProductIds.VipYear => now.AddYears(1),
            _ => null,
        };
    }

    private sealed class Subscription
    {
        public DateTime End { get; set; }
    }
}
