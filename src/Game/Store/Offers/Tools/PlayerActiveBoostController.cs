namespace Tidemark.Game;

/// <summary>Golden tools that the player has seen but not taken. While one of them is on offer, no other comes.</summary>
public sealed class PlayerActiveBoostController : BaseActiveOfferController<PlayerActiveBoostController, PlayerBoostController, UpgradeType>
{
    public override float OfferTime => GameSettings.Instance.OfferTime;
}
