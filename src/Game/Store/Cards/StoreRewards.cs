namespace Tidemark.Game;

/// <summary>Turns the rewards in the settings into rewards that can be given.</summary>
internal static class StoreRewards
{
    /// <summary>Makes one reward; null for what the store does not sell.</summary>
    /// <param name="icon">Shown in place of the usual picture.</param>
    public static IReward? Create(StoreScreenRewardSettings reward, Sprite? icon = null)
    {
        icon ??= GameSettings.Instance.GetResourceIcon(reward.ResourceType);
        return reward.RewardType switch
        {
            RewardType.Resource or RewardType.Gold or RewardType.Scroll => new ResourceReward(icon, reward.ResourceType, reward.Amount),
            RewardType.Coins => new CoinsReward(icon, reward.Amount),
            RewardType.Tiket => new TicketsReward(icon, reward.Amount),
            RewardType.Bag when reward.Id is { } item => new ItemReward(new EquipmentItem(item, ItemRarity.Common, 1)),
            _ => null,
        };
    }

    /// <summary>Makes rewards with the store's own pictures, where there are any.</summary>
    public static List<IReward> Create(IEnumerable<StoreScreenRewardSettings> rewards) =>
        [.. rewards.Select(static reward => Create(reward, GameSettings.Instance.GetStoreResourceVisualConfig(reward.ResourceType)?.Icon)).OfType<IReward>()];
}
