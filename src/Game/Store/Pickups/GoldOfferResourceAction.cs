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
        if (OfferScreenConroller.Instance is not { } offers)
            return;
        // The bag of coins vanishes before the player answers. Until then the save owes him another bag.
        var (position, bag) = (Transform.Position, Paymaster.OweChest(OfferResourceType.Gold, Transform.Position, Placement));
        offers.ShowBonusOfferScreen(coins =>
        {
            var debt = Paymaster.Owe(ResourceType.Money, coins, Placement);
            GameSaveData.Current.Settle(bag);
            GameSession.Instance?.StartRoutine(Resource.CreateDistributedSet(debt, position, coins, Period, MostPickups));
        });
    }
}
