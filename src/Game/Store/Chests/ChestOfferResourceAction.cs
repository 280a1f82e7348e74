namespace Tidemark.Game;

/// <summary>A chest with coins, or with goods that are worked for on this island.</summary>
public sealed class ChestOfferResourceAction : BaseOfferResourceAction
{
    private const string Placement = "chest_offer";
    private const int GoodsAmount = 10;
    private const float GoodsPeriod = 0.1f;             // seconds from one pickup to the next
    private const int MostGoods = 5;                    // pickups

    private static readonly ResourceType[] Kinds =
    [
        ResourceType.Wood, ResourceType.Stone, ResourceType.IronOre, ResourceType.Vegetable, ResourceType.Fruit, ResourceType.Fish, ResourceType.Gold, ResourceType.Diamond,
    ];

    [Authored] private bool _coinsOffer = true;

    public bool HasCoins => _coinsOffer;

    /// <summary>The player has earned a multiple of the coins.</summary>
    public bool UseFactor { get; set; }

    /// <summary>Seconds from one coin to the next.</summary>
    public static float GetCoinPeriod() => Math.Clamp(0.03f / GameSettings.Instance.ChestMoneyXFactor, 0.01f, 0.03f);

    public override void Initialize(UpgradeType upgradeType) { }

    public override void OnCollected()
    {
        if (_coinsOffer)
            DropCoins();
        else
            ScatteredReward.Scatter(FindGoods(), Transform.Position, GoodsAmount, ResourceBehaviourType.DontDestroy, Placement, GoodsPeriod, MostGoods);
        FeedbacksLibrary.Instance?.ChestOpened.Play();
        CustomVfx.Create(CustomVfxType.FxStars, Transform.Position);
        AnalyticsHelper.OpenChest("mission_chest");
    }

    /// <summary>The last kind that somebody works for here.</summary>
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
        ScatteredReward.Scatter(ResourceType.Money, Transform.Position, amount, ResourceBehaviourType.DownScaled | ResourceBehaviourType.DontDestroy, Placement, GetCoinPeriod(), (int)(amount / 2.5f));
    }
}
