using System.Numerics;

namespace Tidemark.Game;

/// <summary>A chest with coins, or with goods that are worked for on this island.</summary>
public sealed class ChestOfferResourceAction : BaseOfferResourceAction
{
    private const string Placement = "chest_offer";
    private const int Gulps = 3;
    private const float GulpPeriod = 0.01f;             // seconds from one coin to the next
    private const float GulpPause = 0.2f;               // seconds from one gulp to the next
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
        // The level sees to it, as the chest may be gone before the last gulp.
        ((Component?)GameSession.Instance ?? this).StartRoutine(Pour(Transform.Position, amount));
    }

    private static IEnumerator<Wait> Pour(Vector3 position, int amount)
    {
        for (var gulp = Gulps; gulp > 0; gulp--)
        {
            var part = amount / gulp;
            amount -= part;
            ScatteredReward.Scatter(ResourceType.Money, position, part, ResourceBehaviourType.DownScaled | ResourceBehaviourType.DontDestroy, Placement, GulpPeriod, (int)(part / 2.5f));
            yield return Wait.Seconds(GulpPause);
        }
    }
}
