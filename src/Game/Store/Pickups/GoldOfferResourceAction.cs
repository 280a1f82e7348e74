namespace Tidemark.Game;

/// <summary>A bag of coins. The player gets more coins if he watches a video.</summary>
public sealed class GoldOfferResourceAction : BaseOfferResourceAction
{
    private const string Placement = "gold_offer";
    private const float Period = 0.03f;                 // seconds from one pickup to the next
    private const int MostPickups = 20;

    public override void Initialize(UpgradeType upgradeType) { }

    public override void OnCollected()
    {
        if (OfferScreenConroller.Instance is not { } offers)
            return;
        // The bag vanishes before the player has answered. If he closes the game meanwhile, this debt brings him another bag.
        var (position, bag) = (Transform.Position, Paymaster.OweChest(OfferResourceType.Gold, Transform.Position, Placement));
        offers.ShowBonusOfferScreen(coins =>
        {
            var debt = Paymaster.Owe(ResourceType.Money, coins, Placement);
            GameSaveData.Current.Settle(bag);
            GameSession.Instance?.StartRoutine(Resource.CreateDistributedSet(debt, position, coins, Period, MostPickups));
        });
    }
}
