namespace Tidemark.Game;

/// <summary>An offer that is open for a while from the start of a mission on.</summary>
public sealed class IapOfferConfig
{
    [field: Authored(Names = typeof(MissionNames))] public string MissionID { get; private set; } = "";
    [field: Authored(Names = typeof(StoreProductNames))] public string IapProductId { get; private set; } = "";
    [field: Authored] public float OfferTimeMinutes { get; private set; }
    [field: Authored] public bool ShowOffer { get; private set; } = true;

    /// <summary>Whether the offer's screen opens by itself when the player enters a level while the offer is open. It opens by itself only once.</summary>
    [field: Authored] public bool ShowForceOffer { get; private set; }

    /// <summary>A player who has bought one of these products does not get the offer.</summary>
    [field: Authored(Names = typeof(StoreProductNames))] public List<string> BlockingPurchases { get; private set; } = [];
}
