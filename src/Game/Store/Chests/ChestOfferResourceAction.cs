using System.Numerics;

namespace Tidemark.Game;

/// <summary>A chest with coins or goods.</summary>
public sealed class ChestOfferResourceAction : BaseOfferResourceAction
{
    private const string Placement = "chest_offer";
    private const int Gulps = 3;
    private const float GulpPeriod = 0.01f;             // seconds from one pickup of coins to the next
    private const float GulpPause = 0.2f;               // seconds from one burst of coins to the next
    private const int GoodsAmount = 10;
    private const float GoodsPeriod = 0.1f;             // seconds from one pickup to the next
    private const int MostGoods = 5;                    // pickups into which the goods are split

    private static readonly ResourceType[] Kinds =
    [
        ResourceType.Wood, ResourceType.Stone, ResourceType.IronOre, ResourceType.Vegetable, ResourceType.Fruit, ResourceType.Fish, ResourceType.Gold, ResourceType.Diamond,
    ];

    [Authored] private bool _coinsOffer = true;

    public bool HasCoins => _coinsOffer;

    /// <summary>Whether the player has earned a multiple of the coins.</summary>
    public bool UseFactor { get; set; }

    /// <summary>An open chest stays this many seconds longer for each coin in it.</summary>
    public static float GetCoinPeriod() => Math.Clamp(0.03f / GameSettings.Instance.ChestMoneyXFactor, 0.01f, 0.03f);

    public override void Initialize(UpgradeType upgradeType) { }

    public override void OnCollected()
    {
        if (_coinsOffer)
            DropCoins();
        else
            ScatteredReward.Scatter(FindGoods(), Transform.Position, GoodsAmount, ResourceBehaviourType.Owed, Placement, GoodsPeriod, MostGoods);
        FeedbacksLibrary.Instance?.ChestOpened.Play();
        CustomVfx.Create(CustomVfxType.FxStars, Transform.Position);
        AnalyticsHelper.OpenChest("mission_chest");
    }

    /// <summary>Goods that workers can gather on this island; wood if there are none.</summary>
    private static ResourceType FindGoods()
    {
        var found = ResourceType.Wood;
        foreach (var kind in Kinds)
        {
            if (AIResourceSource.GetInstances().Any(source => source.ResourceType == kind))
                found = kind;
        }
        return found;
    }

    private void DropCoins()
    {
        var settings = GameSettings.Instance;
        var amount = UseFactor ? settings.ChestMoneyAmount * settings.ChestMoneyXFactor : settings.ChestMoneyAmount;
        GameSaveData.Current.ChestWasOpened();
        // The level runs this routine, as the chest may be gone before the last burst of coins.
        var owner = (Component?)GameSession.Instance ?? this;
        owner.StartRoutine(Pour(owner, Transform.Position, amount));
    }

    private static IEnumerator<Wait> Pour(Component owner, Vector3 position, int amount)
    {
        var gulps = new List<IEnumerator<Wait>>();
        for (var left = Gulps; left > 0; left--)
        {
            var part = amount / left;
            amount -= part;
            gulps.Add(Resource.CreateDistributedSet(
                ResourceType.Money, position, part, ResourceBehaviourType.DownScaled | ResourceBehaviourType.Owed, Placement, GulpPeriod, (int)(part / 2.5f)));
        }
        // By now the save owes the player all the coins, so that none is lost if the game ends between two bursts.
        foreach (var gulp in gulps)
        {
            owner.StartRoutine(gulp);
            yield return Wait.Seconds(GulpPause);
        }
    }
}
