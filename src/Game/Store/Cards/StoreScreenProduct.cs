using System.Globalization;

namespace Tidemark.Game;

/// <summary>The card of a pack of money, such as coins, gold or tickets.</summary>
public sealed class StoreScreenProduct : StoreCard
{
    [Authored] private Image _icon = null!;
    [Authored] private Text _amount = null!;

    private IReward? _reward;

    /// <param name="source">What opened the store.</param>
    /// <param name="flareDelay">Seconds until the card shines.</param>
    public void Initialize(IAPStoreCoinSettings coinsSettings, string source, Sprite? icon, float flareDelay, bool enableFlare)
    {
        (Source, RewardPlacement, ProductId) = (source, "IAPStore", coinsSettings.ProductId);
        var reward = coinsSettings.GetRewardForCurrentStep();
        if (reward.RewardType is RewardType.Coins or RewardType.Tiket or RewardType.Gold or RewardType.Scroll)
            _reward = StoreRewards.Create(reward);
        _icon.Sprite = icon;
        _amount.Value = reward.Amount.ToString(CultureInfo.InvariantCulture);
        if (enableFlare)
            PlayFlare(flareDelay);
    }

    protected override void Give()
    {
        if (_reward is not null)
            Give([_reward]);
    }
}
