namespace Tidemark.Game;

// A trader leads the player to the store's gold for some hours, then he is away for some hours, and so on. The gold costs the same all the time.
public static partial class IapServiceHelper
{
    /// <summary>Whether the gold trader may be there now. The first call after his pause begins his next stay.</summary>
    public static bool IsGemsOfferAvailable
    {
        get
        {
            var now = World.Current.Clock.UtcNow;
            var period = Settings.IapSettings.GemsOfferPeriod;
            // A new stay begins when the pause is over. It also begins if the next one is more than a whole pause away: then the clock was set back.
            if (GemsOfferEnd.AddMinutes(period) < now || Save.GemsOfferStartTime > now.AddMinutes(period))
                Save.GemsOfferStartTime = now;
            return Save.GemsOfferStartTime <= now && now <= GemsOfferEnd;
        }
    }

    /// <summary>Whether the store sells gold yet.</summary>
    public static bool IsGemsOfferActive => ZephkitApp.purchasesEnabled && Save.IsDungeonStoreResourceAvailable;

    public static float GemsOfferSecondsLeft => MathF.Max(0, (float)(GemsOfferEnd - World.Current.Clock.UtcNow).TotalSeconds);

    private static DateTime GemsOfferEnd => Save.GemsOfferStartTime.AddMinutes(Settings.IapSettings.GemsOfferTime);
}
