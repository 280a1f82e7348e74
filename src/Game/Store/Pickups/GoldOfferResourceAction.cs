namespace Tidemark.Game;

/// <summary>Gives coins, and more of them for a video.</summary>
public sealed class GoldOfferResourceAction : BaseOfferResourceAction
{
    private const string Placement = "gold_offer";
    private const float Period = 0.03f;                 // seconds from one pickup to the next
    private const int MostPickups = 20;

    public override void Initialize(UpgradeType upgradeType) { }

    public override void OnCollected()
    {
        // The pickup itself is gone by the time of the answer.
        var position = Transform.Position;
        OfferScreenConroller.Instance?.ShowBonusOfferScreen(coins =>
            ScatteredReward.Scatter(ResourceType.Money, position, coins, ResourceBehaviourType.DontDestroy, Placement, Period, MostPickups));
    }
}
