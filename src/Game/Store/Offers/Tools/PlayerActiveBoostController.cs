namespace Tidemark.Game;

/// <summary>Gives the hero a golden tool. If the player has not taken it, this remembers that for a while, and no chest offers another one.</summary>
public sealed class PlayerActiveBoostController : BaseActiveOfferController<PlayerActiveBoostController, PlayerBoostController, UpgradeType>
{
    public override float OfferTime => GameSettings.Instance.OfferTime;
}
