namespace Tidemark.Game;

// Gold is on sale for some hours, then for some hours it is not, and so on.
public static partial class IapServiceHelper
{
    /// <summary>Whether gold is on sale now. The first call after the pause begins a new sale.</summary>
    public static bool IsGemsOfferAvailable
    {
        get
        {
            var now = World.Current.Clock.UtcNow;
            var period = Settings.IapSettings.GemsOfferPeriod;
            // A new sale begins when the pause is over. It also begins if the next one is more than a whole pause away: then the clock was set back.
            if (GemsOfferEnd.AddMinutes(period) < now || Save.GemsOfferStartTime > now.AddMinutes(period))
                Save.GemsOfferStartTime = now;
            return Save.GemsOfferStartTime <= now && now <= GemsOfferEnd;
        }
    }

    /// <summary>Whether gold can be on sale at all.</summary>
    public static bool IsGemsOfferActive => ZephkitApp.purchasesEnabled && Save.IsDungeonStoreResourceAvailable;

    public static float GemsOfferSecondsLeft => MathF.Max(0, (float)(GemsOfferEnd - World.Current.Clock.UtcNow).TotalSeconds);

    private static DateTime GemsOfferEnd => Save.GemsOfferStartTime.AddMinutes(Settings.IapSettings.GemsOfferTime);
}
