namespace Tidemark.Game;

// Gold is on sale for some hours, then it is not, and so on.
public static partial class IapServiceHelper
{
    /// <summary>Whether it is on sale now. Who asks after the pause lets the sale begin anew.</summary>
    public static bool IsGemsOfferAvailable
    {
        get
        {
            var now = World.Current.Clock.UtcNow;
            var period = Settings.IapSettings.GemsOfferPeriod;
            // After a purchase the next sale lies one period ahead. What lies further ahead comes from a clock that was set back.
            if (GemsOfferEnd.AddMinutes(period) < now || Save.GemsOfferStartTime > now.AddMinutes(period))
                Save.GemsOfferStartTime = now;
            return Save.GemsOfferStartTime <= now && now <= GemsOfferEnd;
        }
    }

    /// <summary>Whether it can be on sale at all.</summary>
    public static bool IsGemsOfferActive => ZephkitApp.purchasesEnabled && Save.IsDungeonStoreResourceAvailable;

    public static float GemsOfferSecondsLeft => MathF.Max(0, (float)(GemsOfferEnd - World.Current.Clock.UtcNow).TotalSeconds);

    private static DateTime GemsOfferEnd => Save.GemsOfferStartTime.AddMinutes(Settings.IapSettings.GemsOfferTime);
}
