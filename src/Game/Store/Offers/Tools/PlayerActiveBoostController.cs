namespace Tidemark.Game;

/// <summary>Golden tools that the player has seen and not taken. While one stands, no other is offered.</summary>
public sealed class PlayerActiveBoostController : BaseActiveOfferController<PlayerActiveBoostController, PlayerBoostController, UpgradeType>
{
    public override float OfferTime => GameSettings.Instance.OfferTime;
}
