using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Tidemark.Game;

// What the player is offered, and what he takes.
public static partial class AnalyticsHelper
{
    public static void TrackRewardedVideoOffer(string placement)
    {
        if (string.IsNullOrEmpty(placement))
        {
            Log.Warning("AdsPlacement is null or empty.");
            return;
        }
        Now.RewardedVideoOfferTracked?.Invoke(placement);
        Kit.TrackRewardedOffer(placement, "");
    }

    public static void TrackRewardedVideoOffer(RewardedVideoButtonModule button)
    {
        if (string.IsNullOrEmpty(button.AdsPlacement))
            Log.Warning($"AdsPlacement is not specified in RewardedVideoButtonModule on object '{button.Name}'");
        else
            TrackRewardedVideoOffer(button.AdsPlacement);
    }

    /// <param name="isPack">True for goods from a cart, false for goods that were offered to a player who was short of them.</param>
    public static void ResourceOfferWasTaken(int amount, ResourceType type, string sourceId, bool isPack) =>
        Kit.TrackEvent("ads_resource_offer_was_taken", amount, isPack ? 1 : 0, type.ToString(), ReportContext.Mission);

    /// <param name="offerId">The product; empty for the whole store.</param>
    /// <param name="source">Where in the game the offer was opened.</param>
    public static void TrackIAPOfferEvent(string eventType, string offerId, string source) => TrackTexts("iap_offer", eventType, new JObject
    {
        ["offerId"] = offerId,
        ["location"] = ReportContext.Location,
        ["source"] = source,
    }.ToString(Formatting.None));

    public static void TrackPurchaseProductIntention(string productId) => TrackTexts("iap_intention", productId, ReportContext.Mission);
    public static void TrackPurchaseProductComplete(PurchaseProductResult result) => TrackTexts("iap_result", result.ProductId, result.ResultCode.ToString());
}
