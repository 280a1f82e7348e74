namespace Tidemark.Game;

// A trader leads the player to the store's gold. He stays for a while, then he is away for a while, and so on.
public static partial class IapServiceHelper
{
    /// <summary>Whether the gold trader may be there now. The first call after his pause begins his next stay.</summary>
    public static bool IsGemsOfferAvailable
    {
        get
        {
            var now = World.Current.Clock.UtcNow;
            var period = Settings.IapSettings.GemsOfferPeriod;
            // A new stay also begins if the clock was set back. Otherwise the trader would be away for too long.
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
