namespace Tidemark.Game;

/// <summary>Remembers for a while that the player has not taken a golden tool. Meanwhile no chest offers him another one.</summary>
public sealed class PlayerActiveBoostController : BaseActiveOfferController<PlayerActiveBoostController, PlayerBoostController, UpgradeType>
{
    public override float OfferTime => GameSettings.Instance.OfferTime;
}
