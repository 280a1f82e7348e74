namespace Tidemark.Game;

/// <summary>Gives the hero a golden tool, or remembers for a while that he has not taken it.</summary>
public sealed class PlayerActiveBoostController : BaseActiveOfferController<PlayerActiveBoostController, PlayerBoostController, UpgradeType>
{
    public override float OfferTime => GameSettings.Instance.OfferTime;
}
